// A row of the moving messages: fades in on its way to the first slot, moves on as newer ones push it, waits there, and
// fades out to the side.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"
#include "engine/Math.h"
#include "game/enums/Hud.h"

class Text;

class MsgMover_Item : public Component {
public:
    using State = MsgMover_Item_State;

    // One of its ways. Time passes by the frame, whatever that takes.
    struct MoveDeleSet {
        std::function<void(float)> ChangeValueEvent; // how far it is, eased
        std::function<void()> EndEvent;
        float PlayTime = 0, MaxTime = 0.5f;
        Vector3 _TargetPos;
        float LerpT1 = 0.15f, LerpT2 = 0.9f;

        void Set(std::function<void()> end) { EndEvent = std::move(end); }
        void Set(std::function<void(float)> change) { ChangeValueEvent = std::move(change); }
        void Set(const Vector3& target) { _TargetPos = target; }
        void PlayTime_ReSet() { PlayTime = 0; }
        float Eased() const;
    };
    struct MoveSet {
        Vector2 FadeInPos, FadeInOffPos;
    };

    // Shows the row and lets it come in; false for one that is under way.
    bool SetPosSet(Vector2 fadeIn, Vector2 fadeInOff, Vector2 target);
    void SetMSG(const std::string& text);
    void ReadyInit();
    bool Change_TargetPos(Vector2 target);

    void Start_FadeIn();
    void Stop_FadeIn();
    void End_FadeIn();
    void Start_Move(Vector2 start, bool NeedTimeReset = true);
    void Stop_Move();
    void End_Move();
    void Start_ReMove(); // from where it is
    void Start_ReMove(Vector2 start);
    void End_ReMove();
    void End(bool NeedAnim);

    void SetFadeIn(float v) { SetFadeInOut(v); }
    void SetFadeOut(float v) { SetFadeInOut(v, true); }
    void SetFadeInOut(float v, bool Reverse = false);
    State GetState() const { return _state; }

    Handlers<const Ref<MsgMover_Item>&> OnDisable_Event, OnMoveEnd_Event;
    float fWaitTime = 0.02f; // that each frame counts
    Ref<Text> _Text;
    MoveDeleSet FadeInSet, Move_Dele_Set, FadeOutDele_Set;
    Vector3 RemoveDir{0.2f, 0, 0};
    float _AddMoveTime = 0.1f;
    MoveSet moveSet;

    MsgMover_Item();

private:
    Routine Move(Vector2 start, MoveDeleSet* way);
    void Place(Vector2 position);

    State _state = State::Off;
    RunningRoutine fadingIn, moving, leaving;
};
