// The main screen consists of parts such as this, each with its own fields and functions. A part reaches the others
// through Screen().
#pragma once

class BaseScreenUI;

class ScreenPart {
protected:
    ~ScreenPart() = default;
    virtual BaseScreenUI& Screen() = 0;
};
