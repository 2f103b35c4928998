// The main screen is made of parts, each with its own fields and operations. What a part needs of the others it reaches
// through the whole.
#pragma once

class BaseScreenUI;

class ScreenPart {
protected:
    ~ScreenPart() = default;
    virtual BaseScreenUI& Screen() = 0;
};
