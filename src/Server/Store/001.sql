-- Times are milliseconds since 1970, UTC. A column that ends in Key holds its neighbour in capitals, for searches in any case.

CREATE TABLE users (
    id TEXT PRIMARY KEY,
    email TEXT NOT NULL,
    emailKey TEXT NOT NULL UNIQUE,
    userName TEXT NOT NULL,
    userNameKey TEXT NOT NULL UNIQUE,
    displayName TEXT NOT NULL,
    displayNameKey TEXT NOT NULL,
    passwordHash TEXT NOT NULL,
    language TEXT NOT NULL DEFAULT '',
    mailFlags INTEGER NOT NULL DEFAULT 0,
    lastLogin INTEGER NOT NULL DEFAULT 0
);
CREATE INDEX usersByDisplayName ON users (displayNameKey);
CREATE INDEX usersByLastLogin ON users (lastLogin);

CREATE TABLE sessions (tokenHash TEXT PRIMARY KEY, userId TEXT NOT NULL, expiry INTEGER NOT NULL) WITHOUT ROWID;
CREATE INDEX sessionsByUser ON sessions (userId);
CREATE TABLE resets (tokenHash TEXT PRIMARY KEY, userId TEXT NOT NULL, expiry INTEGER NOT NULL) WITHOUT ROWID;

CREATE TABLE relations (userId TEXT NOT NULL, otherId TEXT NOT NULL, kind INTEGER NOT NULL, PRIMARY KEY (userId, otherId)) WITHOUT ROWID;
CREATE INDEX relationsByOther ON relations (otherId);

CREATE TABLE rooms (
    id TEXT PRIMARY KEY,
    name TEXT NOT NULL,
    ownerId TEXT NOT NULL,
    passwordHash TEXT,
    places INTEGER NOT NULL,
    timeLimit INTEGER NOT NULL,
    customData TEXT NOT NULL,
    isCopy INTEGER NOT NULL,
    created INTEGER NOT NULL,
    state INTEGER NOT NULL,
    waitingFor INTEGER NOT NULL,
    deadline INTEGER NOT NULL,
    warned INTEGER NOT NULL,
    lookAt INTEGER NOT NULL,
    emptyUntil INTEGER NOT NULL,
    expiry INTEGER NOT NULL,
    wakeAt INTEGER NOT NULL
);
CREATE INDEX roomsByState ON rooms (state, created);
CREATE INDEX roomsByOwner ON rooms (ownerId);
CREATE INDEX roomsByWakeTime ON rooms (wakeAt);

-- Apart from the rooms, whose rows are written with every move.
CREATE TABLE starts (roomId TEXT PRIMARY KEY REFERENCES rooms ON DELETE CASCADE, save BLOB NOT NULL);

CREATE TABLE moves (
    roomId TEXT NOT NULL REFERENCES rooms ON DELETE CASCADE,
    number INTEGER NOT NULL,
    senderId TEXT,
    data BLOB NOT NULL,
    PRIMARY KEY (roomId, number)
) WITHOUT ROWID;

CREATE TABLE actors (
    roomId TEXT NOT NULL REFERENCES rooms ON DELETE CASCADE,
    actorId INTEGER NOT NULL,
    userId TEXT NOT NULL,
    name TEXT NOT NULL,
    playerType INTEGER NOT NULL,
    seat INTEGER NOT NULL,
    customData TEXT NOT NULL,
    abandoned INTEGER NOT NULL,
    PRIMARY KEY (roomId, actorId)
) WITHOUT ROWID;
CREATE INDEX actorsByUser ON actors (userId);

CREATE TABLE invitations (
    roomId TEXT NOT NULL REFERENCES rooms ON DELETE CASCADE,
    userId TEXT NOT NULL,
    state INTEGER NOT NULL,
    PRIMARY KEY (roomId, userId)
) WITHOUT ROWID;
CREATE INDEX invitationsByUser ON invitations (userId);

CREATE TABLE chat (
    id INTEGER PRIMARY KEY,
    channel TEXT NOT NULL,
    userId TEXT NOT NULL,
    senderName TEXT NOT NULL,
    actorId INTEGER NOT NULL,
    text TEXT NOT NULL,
    time INTEGER NOT NULL
);
CREATE INDEX chatByChannel ON chat (channel, id);

CREATE TABLE notifications (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    userId TEXT NOT NULL,
    type INTEGER NOT NULL,
    roomId TEXT NOT NULL,
    roomName TEXT NOT NULL,
    sender TEXT NOT NULL,
    time INTEGER NOT NULL,
    seen INTEGER NOT NULL DEFAULT 0
);
CREATE INDEX notificationsByUser ON notifications (userId, id);

CREATE TABLE feedback (id INTEGER PRIMARY KEY AUTOINCREMENT, time INTEGER NOT NULL, form TEXT NOT NULL);

-- One row: when the server was last known to run, by the clock of the games.
CREATE TABLE clock (noted INTEGER);
INSERT INTO clock VALUES (NULL);
