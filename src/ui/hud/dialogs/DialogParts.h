// Small things that layouts of dialogs use.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class RectTransform;

// Leaves room above and below the body of a dialog: more on a screen that is nearly square than on a wide one.
void FitDialogBody(RectTransform& body, float add);

// Scales a panel with the height of the interface, so that it keeps its share of every screen.
class ConfirmSizeController : public Component {
public:
    void SizeChange();

    Vector2 lastResolution;
    bool _bOneSizeOver = false; // never larger than it is drawn

protected:
    void Started() override;
    void Step() override;
};

// Gives a layout something to press that hides the object.
class ClosedControler : public Component {
public:
    ClosedControler() : Component(Steps::None) {}
    void Close();
};
