-- The turn that was interrupted has a warning of its own.
ALTER TABLE rooms ADD COLUMN leftWarned INTEGER NOT NULL DEFAULT 0;
UPDATE rooms SET leftWarned = warned, warned = 0 WHERE leftSeat >= 0;

-- Games that stand still because everybody has left while the computer was to decide: nobody was told of it. The server looks at them anew,
-- as soon as its clock runs on and those who were only cut off by its restart are back.
UPDATE rooms SET waitingFor = -1, wakeAt = (SELECT coalesce(noted, 0) + 1 FROM clock) WHERE waitingFor = -2;
