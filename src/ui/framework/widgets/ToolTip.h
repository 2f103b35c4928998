// Names the control that the mouse rests on, in a bubble beside the pointer. The bubble disappears after a while, or
// when something is pressed. A control gets its name in the layout, as a key of the texts: with=ToolTipWords
// Words=UI.MAIN.ICON.SKILL.2.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Control;
class RectTransform;
class Text;

class ToolTip : public Component {
public:
    void Open(); // shows TestStr
    void Close();

    std::string TestStr;
    Ref<Text> Text_Str;
    Ref<RectTransform> rectTransform; // the bubble
    Vector2 Offset{0, 20};            // distance from the pointer
    float MinVertical = 50; // if less room than this is left above or below, the bubble changes to the other side

protected:
    void Created() override;
    void Step() override;

private:
    static void PointAt(Control& control, bool on);
    static const int follows;
    Routine Show();
    Vector2 SetPos(Vector2 size) const; // finds the place for a bubble of this size, but doesn't move it
};

class ToolTipWords : public Component {
public:
    std::string Words;

    ToolTipWords() : Component(Steps::None) {}
};
