// The player's hand on a part of the main screen that has to go (GivesWay.h): it keeps the part in view for a moment.
// If the part disappeared below the mouse, his next press would hit the ground, which is the worst thing to happen in a
// boss fight.
#pragma once

class GivesWay;
class WindowsInSight;

class HandOnPart {
public:
    // Notes whether the player presses the part or points at it. Called at each look, before the others.
    void Note(const GivesWay& part, bool isOverFight, bool isCovered);
    bool KeepsOverFight(const GivesWay& part) const;                             // though it lies over a boss fight
    bool KeepsBeside(const GivesWay& part, const WindowsInSight& windows) const; // though one of them covers it

private:
    // Points in real time until which the part can stay:
    double heldUntil = 0;  // he has pressed it: it moves, and a ring spreads around it, so either may touch a window
    double grownUntil = 0; // the mouse has made it grow: it stays if it touches a window only because of that
    double aimedUntil = 0; // a boss fight has just begun: it stays while the mouse is on it; 0 outside of boss fights
};
