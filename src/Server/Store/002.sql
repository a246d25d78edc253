-- News goes by mail only to an address whose owner has said that he wants it.
ALTER TABLE users ADD COLUMN mailConfirmed INTEGER NOT NULL DEFAULT 0;
CREATE TABLE confirmations (tokenHash TEXT PRIMARY KEY, userId TEXT NOT NULL, expiry INTEGER NOT NULL) WITHOUT ROWID;

CREATE INDEX notificationsByRoom ON notifications (roomId);
