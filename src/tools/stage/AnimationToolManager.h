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
    void SetAnimation(int Ani);     // Ani is a TOOL_ANIMATION_TYPE; RIDE gets on or off the horse
    void ChangeModel(int place);    // the place of the model in the list
    void SliderChange(float value); // the distance of the camera; 1 is the nearest
    void ChangeTimeScale(float scale);
    void ClickGameAngleButton();   // the camera looks down as in the game, from the side where it is now
    void SetToolCamera();          // the same from the side from which it looks in the game
    void CameraShake(float Range); // the camera jolts, by up to so many units of the world
    void Rotate(int index);        // turns the camera by 60 degrees around the figure; 1 and 0 are the two directions
    // Moves the camera around the figure: to its right and upwards, by half a unit of the world for each 1.
    void SetAngle(float Angle_x, float Angle_y);
    void OnDrag(PointerData& pointer) override;

    Ref<AnimationToolCharacter> _Character;
    bool _IsHorse = false;

    List<Ref<Button>> _AnimationButtons; // one for each TOOL_ANIMATION_TYPE
    Ref<Dropdown> Dropdown_Model;
    Ref<Joystick> _Stick;
    Ref<Slider> _Slider;
    Ref<SkillToolCanvas> _NameCanvas; // shows the name of the figure

protected:
    void Created() override;
    void Destroyed() override;
    void Step() override;
    void LateStep() override;

private:
    void SwitchHorse(); // gets on or off
    void SetButton();
    Vector3 Target() const;
    void LookAsInGame(const Vector3& away); // away: from the figure to the camera; its height doesn't matter
    Routine ShakeCoroutine(float Range);

    float distance = 10;
    Vector2 jolt;   // how far the camera is to be out of its place, to its right and upwards
    Vector3 jolted; // the same in the world, as it was in the last frame
    RunningRoutine _ShakeCoroutine;
};
