namespace Cubegrove.Server;

static class Schema
{
    public const string Text = """
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = NORMAL;

        CREATE TABLE IF NOT EXISTS player (
            id TEXT PRIMARY KEY,                             -- a secret: who knows it is this player
            md5 TEXT NOT NULL UNIQUE,                        -- what others see of it
            country TEXT NOT NULL,
            data TEXT NOT NULL DEFAULT '{}',                 -- what the game tells about the player
            team TEXT, joined INTEGER,
            born INTEGER NOT NULL,
            pace REAL NOT NULL DEFAULT 0                     -- levels a day of those who live here; players play for themselves
        ) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS member ON player (team, joined);

        CREATE TABLE IF NOT EXISTS login (category TEXT, uid TEXT, player TEXT NOT NULL, PRIMARY KEY (category, uid)) WITHOUT ROWID;

        -- everybody as they are now: who lives here has gone on since the last look
        CREATE VIEW IF NOT EXISTS citizen AS
            SELECT id, md5, country, team, joined, pace, level, iif(pace = 0, data, json_set(data, '$.CurLevel', level)) AS data
            FROM (SELECT *, ifnull(data ->> 'CurLevel', 0) + CAST(pace * (now() - born) / 86400000 AS INTEGER) AS level FROM player);

        CREATE TABLE IF NOT EXISTS race (id TEXT PRIMARY KEY, category INTEGER, begins INTEGER, ends INTEGER, level INTEGER) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS occasion ON race (category, begins, ends, level);
        CREATE TABLE IF NOT EXISTS racer (
            race TEXT, md5 TEXT, data TEXT NOT NULL,
            goal INTEGER,                                    -- what a rival will have reached in the end; players have none
            PRIMARY KEY (race, md5)
        ) WITHOUT ROWID;

        CREATE TABLE IF NOT EXISTS team (
            id TEXT PRIMARY KEY, logo TEXT, name TEXT, description TEXT, status INTEGER, minLevel INTEGER, leader TEXT, helps INTEGER NOT NULL DEFAULT 0
        ) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS message (id INTEGER PRIMARY KEY AUTOINCREMENT, team TEXT, category INTEGER, sender TEXT, content TEXT, time INTEGER);
        CREATE INDEX IF NOT EXISTS board ON message (team, id);
        CREATE TABLE IF NOT EXISTS mail (id INTEGER PRIMARY KEY AUTOINCREMENT, player TEXT, category INTEGER, content TEXT, isDone INTEGER NOT NULL DEFAULT 0, time INTEGER);
        CREATE INDEX IF NOT EXISTS mailbox ON mail (player, isDone);
        """;
}
