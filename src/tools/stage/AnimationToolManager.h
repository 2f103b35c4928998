// The animation tool: one figure, on foot or mounted, with a button for each of its movements. A drag or the stick
// turns the camera around it.
#pragma once

#include "engine/ui/PointerHandlers.h"
#include "tools/stage/ToolStage.h"

class AnimationToolCharacter;
class Button;
class Dropdown;
class Joystick;
class SkillToolCanvas;
class Slider;

class AnimationToolManager : public ToolStage, public DragHandler {
public:
    void SetAnimation(int Ani);     // a TOOL_ANIMATION_TYPE; the first mounts and dismounts
    void ChangeModel(int place);    // of the list
    void SliderChange(float value); // 1 is the nearest
    void ChangeTimeScale(float scale);
    void ClickGameAngleButton(); // as the game sees its figures
    void Rotate(int index);      // by 60 degrees around the figure: 1 one way, 0 the other
    void SetAngle(float Angle_x, float Angle_y);
    void OnDrag(PointerData& pointer) override;

    Ref<AnimationToolCharacter> _Character;
    bool _IsHorse = false;

    List<Ref<Button>> _AnimationButtons; // by the movement
    Ref<Dropdown> Dropdown_Model;
    Ref<Joystick> _Stick;
    Ref<Slider> _Slider;
    Ref<SkillToolCanvas> _NameCanvas; // names the figure

protected:
    void Created() override;
    void Destroyed() override;
    void Step() override;
    void LateStep() override;

private:
    void SetButton();
    Vector3 Target() const;

    float distance = 10;
};
