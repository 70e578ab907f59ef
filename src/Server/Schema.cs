namespace Cubegrove.Server;

static class Schema
{
    /// <summary>
    /// Version of the tables. Raise it when an existing table or view changes: a file of another version is renamed and replaced
    /// by a new one. New tables are added to existing files.
    /// </summary>
    public const int Version = 2;

    public static readonly string Text = $$"""
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = NORMAL;
        PRAGMA user_version = {{Version}};

        CREATE TABLE IF NOT EXISTS player (
            id TEXT PRIMARY KEY,                             -- a secret that identifies the player
            md5 TEXT NOT NULL UNIQUE,                        -- MD5 of the id, which other players see
            country TEXT NOT NULL,
            data TEXT NOT NULL DEFAULT '{}',                 -- JSON that the game saves about the player
            team TEXT, joined INTEGER,
            born INTEGER NOT NULL,
            pace REAL NOT NULL DEFAULT 0                     -- levels per day of simulated players; 0 for real ones
        ) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS member ON player (team, joined);
        CREATE INDEX IF NOT EXISTS home ON player (country, pace);

        CREATE TABLE IF NOT EXISTS login (category TEXT, uid TEXT, player TEXT NOT NULL, PRIMARY KEY (category, uid)) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS logins ON login (player);
        -- accounts without players: the only device that knows them has changed to another account
        CREATE TABLE IF NOT EXISTS deserted (player TEXT PRIMARY KEY) WITHOUT ROWID;

        -- all players with their current levels, which are calculated for simulated players
        CREATE VIEW IF NOT EXISTS citizen AS
            SELECT id, md5, country, team, joined, born, pace, level, iif(pace = 0, data, json_set(data, '$.CurLevel', level)) AS data
            FROM (
                SELECT *, iif(pace = 0, ifnull(data ->> 'CurLevel', 0), min(won(pace, country, born, now()), {{Profile.Levels}})) AS level
                FROM player);

        CREATE TABLE IF NOT EXISTS race (id TEXT PRIMARY KEY, category INTEGER, begins INTEGER, ends INTEGER, level INTEGER) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS occasion ON race (category, begins, ends, level);
        CREATE TABLE IF NOT EXISTS racer (
            race TEXT, md5 TEXT, data TEXT NOT NULL,
            goal INTEGER,                                    -- final score of a simulated player; null for real ones
            PRIMARY KEY (race, md5)
        ) WITHOUT ROWID;

        CREATE TABLE IF NOT EXISTS team (
            id TEXT PRIMARY KEY, logo TEXT, name TEXT, description TEXT, status INTEGER, minLevel INTEGER, leader TEXT,
            told INTEGER NOT NULL                            -- time until which the team's members have been simulated
        ) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS message (
            id INTEGER PRIMARY KEY AUTOINCREMENT, team TEXT, category INTEGER, sender TEXT, content TEXT, time INTEGER
        );
        CREATE INDEX IF NOT EXISTS board ON message (team, id);
        CREATE TABLE IF NOT EXISTS mail (
            id INTEGER PRIMARY KEY AUTOINCREMENT, player TEXT, category INTEGER, content TEXT,
            status INTEGER NOT NULL DEFAULT 0, time INTEGER
        );
        CREATE INDEX IF NOT EXISTS mailbox ON mail (player, status);

        -- points of each player in each event, and the team for which they count
        CREATE TABLE IF NOT EXISTS tally (
            event TEXT, md5 TEXT, team TEXT, count INTEGER NOT NULL, PRIMARY KEY (event, md5, team)
        ) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS teamwork ON tally (event, team);
        -- the latest report of points by each player, to recognise one that is sent again
        CREATE TABLE IF NOT EXISTS delivery (
            md5 TEXT, field TEXT, name TEXT, count INTEGER NOT NULL, PRIMARY KEY (md5, field)
        ) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS report_name ON delivery (name);
        CREATE TABLE IF NOT EXISTS treasure (team TEXT, begins INTEGER, level INTEGER NOT NULL, PRIMARY KEY (team, begins)) WITHOUT ROWID;

        CREATE TABLE IF NOT EXISTS archive (player TEXT PRIMARY KEY, code TEXT NOT NULL, content BLOB NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS report (id INTEGER PRIMARY KEY AUTOINCREMENT, player TEXT, label TEXT, text TEXT, time INTEGER);

        -- tables of the older service, which identifies players by social account or device
        CREATE TABLE IF NOT EXISTS secret (value TEXT NOT NULL);      -- random, so that the hashes of these ids can't be guessed
        INSERT INTO secret SELECT hex(randomblob(16)) WHERE NOT EXISTS (SELECT * FROM secret);
        CREATE TABLE IF NOT EXISTS record (fbid TEXT PRIMARY KEY, data TEXT NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS activity (
            kind TEXT, rank TEXT, player TEXT, name TEXT, progress INTEGER, PRIMARY KEY (kind, rank, player)
        ) WITHOUT ROWID;
        -- the id under which each device has sent its last score, if it isn't the device's own
        CREATE TABLE IF NOT EXISTS contestant (device TEXT PRIMARY KEY, player TEXT NOT NULL) WITHOUT ROWID;
        """;
}
