// Changes over time: fades, moves, sizes, turns. A tween runs from where things are when it begins, ends exactly at its
// goal and then calls back once. A killed one never calls back, nor does one whose target is gone.
//
//     Tween::Fade(Image_Cover, 0, 0.5f).After(0.35f).With(Ease::Linear).OnEnd([this] { OpenPanel(); });
//     Tween::MoveBy(Rect_Button, {255, 0}, 0.35f).With(Ease::OutCubic);
//     Tween::KillOf(Rect_Button);
//
// Copies name the same tween. One that has ended can be played again as long as somebody holds it.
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
    // --- Looks
    static Tween Fade(const Ref<Graphic>& graphic, float alpha, float seconds);
    static Tween Fade(const Ref<CanvasGroup>& group, float alpha, float seconds);
    static Tween ColorTo(const Ref<Graphic>& graphic, const Color& color, float seconds);
    static Tween FillTo(const Ref<Image>& image, float amount, float seconds);
    // --- Places. These count as tweens of the object, whichever reference they are given.
    static Tween MoveTo(const Ref<RectTransform>& rectangle, Vector2 anchored, float seconds);
    static Tween MoveBy(const Ref<RectTransform>& rectangle, Vector2 way, float seconds);
    static Tween MoveXTo(const Ref<RectTransform>& rectangle, float x, float seconds);
    static Tween MoveYTo(const Ref<RectTransform>& rectangle, float y, float seconds);
    static Tween MoveLocalTo(const Ref<SceneObject>& object, const Vector3& position, float seconds);
    static Tween ScaleTo(const Ref<SceneObject>& object, const Vector3& scale, float seconds);
    static Tween ScaleTo(const Ref<SceneObject>& object, float scale, float seconds);
    static Tween TurnTo(const Ref<SceneObject>& object, const Vector3& degrees, float seconds); // the shorter way
    static Tween TurnBy(const Ref<SceneObject>& object, const Vector3& degrees, float seconds); // also full circles
    // Swings about the present place, so many times a second, and returns to it.
    static Tween Shake(const Ref<SceneObject>& object, float seconds, const Vector3& strength, float perSecond = 10);
    static Tween ShakeTurn(const Ref<SceneObject>& object, float seconds, const Vector3& degrees, float perSecond = 10);
    // --- Anything else. With an owner it ends with that.
    static Tween Value(float from, float to, float seconds, std::function<void(float)> set,
                       const Ref<Referable>& owner = nullptr);
    static Tween Wait(float seconds, const Ref<Referable>& owner = nullptr);

    // --- How it runs
    Tween& After(float seconds);
    Tween& With(::Ease ease);                          // OutQuad unless said otherwise
    Tween& From();                                     // starts at the goal and comes back to where things are now
    Tween& Loop(int times, bool backAndForth = false); // -1 is for ever
    Tween& InRealTime();                               // goes on while game time stands still
    Tween& OnEnd(std::function<void()> call);

    // --- While it runs, and afterwards
    void Play();
    void Kill(bool complete = false);
    void Rewind();  // back to the start values, and waits there
    void Restart(); // plays from the start values once more

    // Ends all tweens of a target; with `complete` at their goals and with their calls. Returns how many.
    static int KillOf(const Ref<Referable>& target, bool complete = false);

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
