// A row that slides: it fades in on its way to the first slot, moves as newer rows push it along, and fades out to the
// side. See MsgMover.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"
#include "engine/Math.h"

class CanvasGroup;
class RectTransform;
class Text;

class MsgMover_Item : public Component {
public:
    enum State { FadeIn, MoveToGoal, FadeOutReady, FadeOut, Off };

    // The timing of a movement: PlayTime grows by fWaitTime each frame until it reaches MaxTime.
    struct MoveDeleSet {
        float PlayTime = 0, MaxTime = 0;
        float LerpT1 = 0.15f, LerpT2 = 0.9f;
        float Progress() const; // how much of the way is done, from 0 to 1; slower at the ends
    };
    struct MoveSet {
        Vector2 FadeInPos, FadeInOffPos, TargetPos;
    };

    // Starts the row; false if it is in use.
    bool SetPosSet(const Vector2& fadeIn, const Vector2& fadeInEnd, const Vector2& target);
    void SetMSG(const std::string& text);
    void ReadyInit();
    void Change_TargetPos(const Vector2& target); // moves the row to another slot; a row that has arrived jumps there
    void Start_ReMove();                          // lets the row slide out, unless it already does
    void End();                                   // removes the row at once
    State GetState() const { return _state; }

    Handlers<const Ref<MsgMover_Item>&> OnDisable_Event, OnMoveEnd_Event;
    Ref<Text> _Text;
    Ref<RectTransform> _rect;
    Ref<CanvasGroup> _CanvasGroup;
    MoveDeleSet FadeInSet{.MaxTime = 0.3f}, Move_Dele_Set{.MaxTime = 0.3f}, FadeOutDele_Set{.MaxTime = 0.4f};
    Vector2 RemoveDir{90, 0};
    // Seconds that each frame adds to PlayTime, however long the frame took.
    float fWaitTime = 0.02f;

    MsgMover_Item() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    Routine Enter();
    Routine MoveOn(Vector2 from);
    Routine Leave();
    void SetAlpha(float alpha);

    State _state = Off;
    MoveSet moveSet;
    RunningRoutine running;
};
