// Changes something gradually: it fades, moves, scales or turns an object. A tween goes from the present state to its
// goal and then makes the call that OnEnd has set. It doesn't make the call if it is killed or its target is destroyed.
//
//     Tween::Fade(Image_Cover, 0, 0.5f).After(0.35f).With(Ease::Linear).OnEnd([this] { OpenPanel(); });
//     Tween::MoveBy(Rect_Button, {255, 0}, 0.35f).With(Ease::OutCubic);
//     Tween::KillOf(Rect_Button);
//
// Copies of a Tween stand for the same tween. As long as there is one, the tween can be played again after its end.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/ui/Ease.h"

class CanvasGroup;
class Graphic;
class Image;
class RectTransform;
class SceneObject;
struct TweenState;

class Tween {
public:
    // --- Tweens that change how something looks
    static Tween Fade(const Ref<Graphic>& graphic, float alpha, float seconds);
    static Tween Fade(const Ref<CanvasGroup>& group, float alpha, float seconds);
    static Tween ColorTo(const Ref<Graphic>& graphic, const Color& color, float seconds);
    static Tween FillTo(const Ref<Image>& image, float amount, float seconds);
    // --- Tweens that change a place
    static Tween MoveTo(const Ref<RectTransform>& rectangle, Vector2 anchored, float seconds);
    static Tween MoveBy(const Ref<RectTransform>& rectangle, Vector2 way, float seconds);
    static Tween MoveXTo(const Ref<RectTransform>& rectangle, float x, float seconds);
    static Tween MoveYTo(const Ref<RectTransform>& rectangle, float y, float seconds);
    static Tween MoveLocalTo(const Ref<SceneObject>& object, const Vector3& position, float seconds);
    static Tween ScaleTo(const Ref<SceneObject>& object, const Vector3& scale, float seconds);
    static Tween ScaleTo(const Ref<SceneObject>& object, float scale, float seconds);
    static Tween TurnTo(const Ref<SceneObject>& object, const Vector3& degrees, float seconds); // on the shorter way
    // Can also be full turns.
    static Tween TurnBy(const Ref<SceneObject>& object, const Vector3& degrees, float seconds);
    // Shakes the object around its present place, `perSecond` times a second, and ends at that place.
    static Tween Shake(const Ref<SceneObject>& object, float seconds, const Vector3& strength, float perSecond = 10);
    static Tween ShakeTurn(const Ref<SceneObject>& object, float seconds, const Vector3& degrees, float perSecond = 10);
    // --- Other tweens. If an owner is given, the tween ends when that is destroyed.
    static Tween Value(float from, float to, float seconds, std::function<void(float)> set,
                       const Ref<Referable>& owner = nullptr);
    static Tween Wait(float seconds, const Ref<Referable>& owner = nullptr);

    // --- Settings
    Tween& After(float seconds);
    Tween& With(Ease ease);            // by default OutQuad
    Tween& From();                     // begins at the goal and moves to the present state
    static constexpr int Endless = -1; // for Loop: repeats it for ever
    Tween& Loop(int times, bool backAndForth = false);
    Tween& InRealTime(); // also runs while game time stands still
    Tween& OnEnd(std::function<void()> call);

    // --- Control
    void Play(); // goes on after Rewind
    // Ends the tween where it is. With `complete`, it first jumps to its goal and makes its call.
    void Kill(bool complete = false);
    void Rewind();  // returns to the start values and pauses
    void Restart(); // plays again from the start values

    // Ends all tweens of a target or owner, where they are or at their goals with their calls made. Returns how many
    // there were. A RectTransform and its object are the same target.
    static int KillOf(const Ref<Referable>& target);
    static int CompleteOf(const Ref<Referable>& target);

    Tween() = default;
    explicit Tween(std::shared_ptr<TweenState> state) : state(std::move(state)) {}
    explicit operator bool() const { return state != nullptr; }
    const std::shared_ptr<TweenState>& State() const { return state; }

protected:
    std::shared_ptr<TweenState> state;

private:
    friend class App;
    static void AdvanceAll();
    static void Reset();
};
