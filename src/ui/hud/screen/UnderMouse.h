// Controls of the main screen grow while the mouse is over them: those in view, and those of the menu even while it is
// closed.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "ui/hud/screen/ScreenPart.h"

class Control;
class SceneObject;

class UnderMouse : public ScreenPart {
public:
    void SetMouseOverFeedbackObjs();         // finds the parts that can grow now
    void PointAt(Control& control, bool on); // on: the mouse has come to the control; otherwise it has left

    List<Ref<SceneObject>> MouseOverFeedbackObjs; // these parts
    List<Ref<SceneObject>> ExplicitMouseOverObjs; // these never grow

private:
    void RecurAddFeedbackObjs(const SceneObject& node); // adds the growing parts below that object
};
