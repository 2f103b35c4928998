/*
 * Builds tweens, keeps the running ones in one list and advances them once per call of AdvanceAll.
 * Most kinds go through Change, which stores two functions in the shared state: Begin reads the
 * start value and works out the goal, and Apply sets a value between them. TweenState decides when
 * these run. Settings and controls only work on that state, so they act on all copies of a Tween.
 * Finished and killed states leave the list at the end of AdvanceAll, and Rewind or Restart put
 * them back.
 */
#include "engine/ui/Tween.h"

#include "engine/Clock.h"
#include "engine/Guard.h"
#include "engine/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/TweenState.h"

#include <numbers>

namespace {
// The list shares ownership, so a tween runs on even if the caller keeps no Tween.
std::vector<std::shared_ptr<TweenState>>& Active() {
    static std::vector<std::shared_ptr<TweenState>> active;
    return active;
}

void Join(const std::shared_ptr<TweenState>& state) {
    state->MadeInFrame = Clock::FrameNumber();
    // Rewind and Restart may find the state still listed. A second entry would advance it twice in
    // a frame.
    if (std::find(Active().begin(), Active().end(), state) == Active().end()) Active().push_back(state);
}

// A tween of a rectangle belongs to its object, so that either ends it.
Referable* KeyOf(const Ref<Referable>& target) {
    if (auto* rectangle = dynamic_cast<RectTransform*>(target.Get())) return &rectangle->Object();
    return target.Get();
}

std::shared_ptr<TweenState> MakeState(float seconds, const Ref<Referable>& target) {
    auto state = std::make_shared<TweenState>();
    // A negative time counts as 0. Such a tween reaches its goal the first time it is shown.
    state->Length = std::max(seconds, 0.f);
    TweenState::Run(state, target);
    return state;
}

// Makes a tween. When it begins, `get` returns the present value, and `goal` calculates the end value from that.
template <typename V, typename Get, typename Goal, typename Set, typename Mix>
Tween Change(const Ref<Referable>& target, float seconds, Get get, Goal goal, Set set, Mix mix) {
    if (!target) ThrowMissingReference(typeid(target).name(), target.Anchor());
    auto state = MakeState(seconds, target);
    // Shared, because Begin and Apply are separate functions: one writes the pair and the other
    // reads it.
    auto ends = std::make_shared<std::pair<V, V>>();
    state->Begin = [=](bool swapped) {
        *ends = {get(), V()};
        // The goal is worked out before the swap. MoveBy with 255 from X = 10 gives 10 and 265,
        // and with From it runs from 265 to 10.
        ends->second = goal(ends->first);
        if (swapped) std::swap(ends->first, ends->second);
    };
    // At 0 and 1 the stored ends are set exactly, without rounding by the mix. A shake depends on
    // this at 0, where its swing isn't zero in Y and Z.
    state->Apply = [=](float part) {
        set(part == 0 ? ends->first : part == 1 ? ends->second : mix(ends->first, ends->second, part));
    };
    return Tween(state);
}

template <typename Call>
int ForTarget(const Ref<Referable>& target, Call call) {
    int count = 0;
    Referable* key = KeyOf(target);
    // Without this, an empty target would match the tweens that have no owner.
    if (!key) return 0;
    // Goes through a copy, because an OnEnd call made by CompleteOf may start other tweens and so
    // change the list.
    for (const auto& state : std::vector(Active()))
        state->ForEach([&](TweenState& each) {
            // Checked at the moment of the call, so a tween that an earlier call has just killed
            // isn't counted.
            if (each.Target.Get() != key || !each.IsAlive()) return;
            ++count;
            call(each);
        });
    return count;
}
} // namespace

void TweenState::Run(const std::shared_ptr<TweenState>& state, const Ref<Referable>& target) {
    // Stores the key instead of the given target, so that KillOf finds the tween through the
    // rectangle or its object. HasTarget tells a tween without an owner from one whose owner was
    // destroyed.
    state->Target = KeyOf(target);
    state->HasTarget = bool(target);
    Join(state);
}

// --- The kinds of tweens

Tween Tween::Fade(const Ref<Graphic>& graphic, float alpha, float seconds) {
    return Change<float>(
        graphic, seconds, [=] { return graphic->Alpha(); }, [=](float) { return alpha; },
        [=](float now) { graphic->SetAlpha(now); }, Lerp);
}
Tween Tween::Fade(const Ref<CanvasGroup>& group, float alpha, float seconds) {
    return Change<float>(
        group, seconds, [=] { return group->Alpha(); }, [=](float) { return alpha; },
        [=](float now) { group->SetAlpha(now); }, Lerp);
}
Tween Tween::ColorTo(const Ref<Graphic>& graphic, const Color& color, float seconds) {
    return Change<Color>(
        graphic, seconds, [=] { return graphic->GetColor(); }, [=](const Color&) { return color; },
        [=](const Color& now) { graphic->SetColor(now); }, Color::Lerp);
}
Tween Tween::FillTo(const Ref<Image>& image, float amount, float seconds) {
    return Change<float>(
        image, seconds, [=] { return image->FillAmount(); }, [=](float) { return amount; },
        [=](float now) { image->SetFillAmount(now); }, Lerp);
}

namespace {
template <typename Goal>
Tween MoveRectangle(const Ref<RectTransform>& rectangle, float seconds, Goal goal) {
    // Sets both coordinates at each step, so it overrides other changes of the position while it
    // runs.
    return Change<Vector2>(
        rectangle, seconds, [=] { return rectangle->AnchoredPosition(); }, goal,
        [=](Vector2 now) { rectangle->SetAnchoredPosition(now); }, Vector2::Lerp);
}
} // namespace

Tween Tween::MoveTo(const Ref<RectTransform>& rectangle, Vector2 anchored, float seconds) {
    return MoveRectangle(rectangle, seconds, [=](Vector2) { return anchored; });
}
Tween Tween::MoveBy(const Ref<RectTransform>& rectangle, Vector2 way, float seconds) {
    // Counts from the position at the beginning of the tween, not at this call. With a delay, that
    // is wherever the rectangle is by then.
    return MoveRectangle(rectangle, seconds, [=](Vector2 from) { return from + way; });
}
// These two leave the other coordinate alone, so that something else can change it meanwhile.
Tween Tween::MoveXTo(const Ref<RectTransform>& rectangle, float x, float seconds) {
    return Change<float>(
        rectangle, seconds, [=] { return rectangle->AnchoredPosition().X; }, [=](float) { return x; },
        [=](float now) {
            rectangle->SetAnchoredPosition({now, rectangle->AnchoredPosition().Y});
        },
        Lerp);
}
Tween Tween::MoveYTo(const Ref<RectTransform>& rectangle, float y, float seconds) {
    return Change<float>(
        rectangle, seconds, [=] { return rectangle->AnchoredPosition().Y; }, [=](float) { return y; },
        [=](float now) {
            rectangle->SetAnchoredPosition({rectangle->AnchoredPosition().X, now});
        },
        Lerp);
}
Tween Tween::MoveLocalTo(const Ref<SceneObject>& object, const Vector3& position, float seconds) {
    return Change<Vector3>(
        object, seconds, [=] { return object->LocalPosition(); }, [=](const Vector3&) { return position; },
        [=](const Vector3& now) { object->SetLocalPosition(now); }, Vector3::Lerp);
}
Tween Tween::ScaleTo(const Ref<SceneObject>& object, const Vector3& scale, float seconds) {
    return Change<Vector3>(
        object, seconds, [=] { return object->LocalScale(); }, [=](const Vector3&) { return scale; },
        [=](const Vector3& now) { object->SetLocalScale(now); }, Vector3::Lerp);
}
Tween Tween::ScaleTo(const Ref<SceneObject>& object, float scale, float seconds) {
    return ScaleTo(object, Vector3(scale, scale, scale), seconds);
}
Tween Tween::TurnTo(const Ref<SceneObject>& object, const Vector3& degrees, float seconds) {
    // A rotation doesn't count turns: 360 degrees is the same goal as 0. TurnBy is the one for
    // full turns.
    Quaternion goal = Quaternion::Euler(degrees);
    return Change<Quaternion>(
        object, seconds, [=] { return object->LocalRotation(); }, [=](const Quaternion&) { return goal; },
        [=](const Quaternion& now) { object->SetLocalRotation(now); }, Quaternion::Slerp);
}
Tween Tween::TurnBy(const Ref<SceneObject>& object, const Vector3& degrees, float seconds) {
    // Mixes angles instead of rotations, which keeps the turns. From 0 by 720 degrees, a quarter
    // of the way is 180.
    return Change<Vector3>(
        object, seconds, [=] { return object->LocalRotation().EulerAngles(); },
        [=](const Vector3& from) { return from + degrees; },
        [=](const Vector3& now) { object->SetLocalRotation(Quaternion::Euler(now)); }, Vector3::Lerp);
}

namespace {
// A movement that gets weaker until it ends. Each direction has its own rhythm, so that it looks irregular.
Vector3 Swing(const Vector3& strength, float part, float swings) {
    // The strength falls evenly to 0 at the end. With 5 swings and part 0.05, the turn is a
    // quarter circle, so X is at 0.95 of its strength.
    float turn = part * swings * 2 * std::numbers::pi_v<float>, rest = 1 - part;
    return {strength.X * std::sin(turn) * rest, strength.Y * std::sin(turn * 1.3f + 1) * rest,
            strength.Z * std::sin(turn * 0.8f + 2) * rest};
}
} // namespace

Tween Tween::Shake(const Ref<SceneObject>& object, float seconds, const Vector3& strength, float perSecond) {
    // The goal is the start itself, so the tween ends exactly where it began. The mix adds the
    // swing to that place and ignores any movement made by others meanwhile.
    auto tween = Change<Vector3>(
        object, seconds, [=] { return object->LocalPosition(); }, [](const Vector3& from) { return from; },
        [=](const Vector3& now) { object->SetLocalPosition(now); },
        [=](const Vector3& home, const Vector3&, float part) {
            return home + Swing(strength, part, perSecond * seconds);
        });
    // The part must grow evenly with time. The default curve would make the swings quick at first
    // and slow later.
    return tween.With(Ease::Linear);
}
Tween Tween::ShakeTurn(const Ref<SceneObject>& object, float seconds, const Vector3& degrees, float perSecond) {
    auto tween = Change<Quaternion>(
        object, seconds, [=] { return object->LocalRotation(); }, [](const Quaternion& from) { return from; },
        [=](const Quaternion& now) { object->SetLocalRotation(now); },
        [=](const Quaternion& home, const Quaternion&, float part) {
            // The same swing as in Shake, but taken as angles and combined with the rotation by
            // multiplication.
            return home * Quaternion::Euler(Swing(degrees, part, perSecond * seconds));
        });
    return tween.With(Ease::Linear);
}

Tween Tween::Value(float from, float to, float seconds, std::function<void(float)> set, const Ref<Referable>& owner) {
    auto state = MakeState(seconds, owner);
    // There is no Begin, since both ends are given. From therefore has no effect on this tween.
    state->Apply = [=](float part) { set(part == 1 ? to : Lerp(from, to, part)); };
    return Tween(state);
}
Tween Tween::Wait(float seconds, const Ref<Referable>& owner) {
    // With neither Begin nor Apply, only the time passes until OnEnd is called.
    return Tween(MakeState(seconds, owner));
}

// --- Settings of a tween

Tween& Tween::After(float seconds) {
    // Replaces an earlier delay. It passes once before the first repetition, and again after
    // Restart. The settings need a Tween that has a state, while the controls also accept an empty
    // one.
    state->Delay = seconds;
    return *this;
}
Tween& Tween::With(Ease ease) {
    state->Curve = ease;
    return *this;
}
Tween& Tween::From() {
    if (!state->Begin || state->HasBegun) return *this;
    // Marked as begun, so that Start doesn't read the values again after they were swapped. A
    // second call of From does nothing for the same reason.
    state->HasBegun = true;
    state->Begin(true);
    // Shows the goal at once, even if a delay follows. A fade to 0 from alpha 1 is invisible from
    // this call on and then returns to 1.
    state->Apply(0);
    return *this;
}
Tween& Tween::Loop(int times, bool backAndForth) {
    // Counts the runs in total, and 0 counts as 1. Two runs with backAndForth go there and back
    // and end at the start value. An endless tween only makes its OnEnd call if it is completed.
    state->Times = times < 0 ? Endless : std::max(times, 1);
    state->BackAndForth = backAndForth;
    return *this;
}
Tween& Tween::InRealTime() {
    state->RealTime = true;
    return *this;
}
Tween& Tween::OnEnd(std::function<void()> call) {
    state->OnEnd = std::move(call);
    return *this;
}

void Tween::Play() {
    // Only goes on from a pause. A tween that has ended or was killed needs Restart.
    if (state && state->Is == TweenState::Paused) state->Is = TweenState::Playing;
}
void Tween::Kill(bool complete) {
    if (!state || !state->IsAlive()) return;
    if (complete) state->Finish();
    // Set last, so the tween stays dead even if its OnEnd call has restarted it.
    state->Is = TweenState::Killed;
}
void Tween::Rewind() {
    if (!state) return;
    // The values read at the first beginning are kept. A MoveBy from 10 to 265 starts at 10 again
    // and doesn't add up.
    state->Back();
    state->Is = TweenState::Paused;
    // An ended or killed tween may have left the list already, and Play alone wouldn't put it
    // back.
    Join(state);
}
void Tween::Restart() {
    if (!state) return;
    state->Back();
    state->Is = TweenState::Playing;
    Join(state);
}

int Tween::KillOf(const Ref<Referable>& target) {
    return ForTarget(target, [](TweenState& state) { state.Is = TweenState::Killed; });
}
int Tween::CompleteOf(const Ref<Referable>& target) {
    return ForTarget(target, [](TweenState& state) {
        // Guarded one by one, so that a failing call of one tween doesn't keep the others from
        // being completed.
        Guarded("tween", [&] { state.Finish(); });
        state.Is = TweenState::Killed;
    });
}

void Tween::AdvanceAll() {
    auto& active = Active();
    int frame = Clock::FrameNumber();
    // The count is fixed before the loop, since OnEnd calls may append tweens. Those wait for the
    // next frame. An index stays valid when the list grows, and the copied pointer keeps the state
    // alive.
    for (size_t i = 0, count = active.size(); i < count; ++i) {
        std::shared_ptr<TweenState> state = active[i];
        // A tween that was made in this frame only begins in the next one, so that it lasts for its whole time.
        if (state->MadeInFrame == frame || state->IsPart) continue;
        double seconds = state->RealTime ? Clock::UnscaledFrameTime() : Clock::FrameTime();
        // A tween that fails while it plays is killed, or it would fail again in each frame.
        if (!Guarded("tween", [&] { state->Advance(seconds); }) && state->Is == TweenState::Playing)
            state->Is = TweenState::Killed;
    }
    // Removed only after the loop, so that the indices stay right. A Tween that someone holds
    // still keeps its state for a later Restart.
    std::erase_if(active, [](const auto& state) { return !state->IsAlive() || state->IsPart; });
}
void Tween::Reset() {
    // Makes no OnEnd calls.
    Active().clear();
}
