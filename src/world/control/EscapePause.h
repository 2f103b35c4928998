// How soon the player can step aside again. So that pressing all the time doesn't help, each step aside is followed by
// a pause, and so is a press without any danger.
#pragma once

class EscapePause {
public:
    float Left() const; // seconds; 0: he can step aside
    void BeginAfterEscape();
    // After a single needless press the player can soon escape a blow that comes just then. Several in a row make him
    // wait longer.
    void BeginAfterNeedlessPress();
    void EndIfEscaped(); // unless the pause follows a needless press

private:
    float endsAt = 0; // game time
    bool followsEscape = false;
    int needlessPresses = 0;         // in a row
    float lastNeedlessPress = -1000; // game time
};
