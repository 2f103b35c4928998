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

    // The timing of a movement, which lasts MaxTime seconds.
    struct MoveDeleSet {
        float MaxTime = 0;
        float LerpT1 = 0.15f, LerpT2 = 0.9f;
        float Progress(float PlayTime) const; // how much of the way is done, from 0 to 1; slower at the ends
    };

    void SetMSG(const std::string& text);
    // Shows the row, which slides from `FadeInPos` to the first slot. From there it moves on to its own slot.
    void SetPosSet(const Vector2& FadeInPos, const Vector2& FadeInOffPos);
    void Change_TargetPos(const Vector2& slot); // gives it another slot; a row that has arrived jumps there
    void Start_ReMove();                        // lets a row that has arrived slide out; does nothing to others
    void End();                                 // removes the row at once
    State GetState() const { return _state; }

    Handlers<const Ref<MsgMover_Item>&> OnDisable_Event, OnMoveEnd_Event;
    Ref<Text> _Text;
    Ref<RectTransform> _rect;
    Ref<CanvasGroup> _CanvasGroup;
    MoveDeleSet FadeInSet{.MaxTime = 0.3f}, Move_Dele_Set{.MaxTime = 0.3f}, FadeOutDele_Set{.MaxTime = 0.4f};
    Vector2 RemoveDir{90, 0};
    // Seconds by which each frame moves a row on, however long the frame took.
    float fWaitTime = 0.02f;

    MsgMover_Item() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    Routine SlideIn(Vector2 FadeInPos, Vector2 FadeInOffPos);
    Routine SlideOut();
    void SetAlpha(float alpha);

    State _state = Off;
    Vector2 TargetPos;
};
