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

    // How a move goes: its time grows by the same step each frame, and its progress is eased.
    struct MoveDeleSet {
        float PlayTime = 0, MaxTime = 0;
        float LerpT1 = 0.15f, LerpT2 = 0.9f;
        float Progress() const; // eased, 0 to 1
    };
    struct MoveSet {
        Vector2 FadeInPos, FadeInOffPos, TargetPos;
    };

    bool SetPosSet(const Vector2& fadeIn, const Vector2& fadeInEnd, const Vector2& target); // false for a row in use
    void SetMSG(const std::string& text);
    void ReadyInit();
    void Change_TargetPos(const Vector2& target); // one that has arrived is there with the next frame
    void Start_ReMove();                          // nothing for a row that leaves already
    void End();                                   // at once
    State GetState() const { return _state; }

    Handlers<const Ref<MsgMover_Item>&> OnDisable_Event, OnMoveEnd_Event;
    Ref<Text> _Text;
    Ref<RectTransform> _rect;
    Ref<CanvasGroup> _CanvasGroup;
    MoveDeleSet FadeInSet{.MaxTime = 0.3f}, Move_Dele_Set{.MaxTime = 0.3f}, FadeOutDele_Set{.MaxTime = 0.4f};
    Vector2 RemoveDir{90, 0};
    float fWaitTime = 0.02f; // by which the time of a move grows each frame, however long the frame took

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
