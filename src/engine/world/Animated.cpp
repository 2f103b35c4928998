#include "engine/world/Animated.h"

#include "engine/App.h"
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Guard.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/AnimationTable.h"

// Everything that plays now. Who stops leaves a gap until the pass is over, so that a walk goes on.
class AnimationPass {
public:
    static void Add(Animated* animated) {
        static int pass = App::OnAnimation.Add(&AnimationPass::Run);
        (void)pass;
        animated->place = static_cast<int>(playing.size());
        playing.push_back(animated);
    }
    static void Remove(Animated* animated) {
        if (animated->place < 0) return;
        playing[animated->place] = nullptr;
        animated->place = -1;
        hasGaps = true;
    }

private:
    static void Run() {
        float seconds = Clock::FrameTime();
        for (size_t i = 0, count = playing.size(); i < count; ++i)
            if (Animated* animated = playing[i]) Guarded("animation", [&] { animated->Advance(seconds); });
        if (!hasGaps) return;
        hasGaps = false;
        std::erase(playing, nullptr);
        for (size_t i = 0; i < playing.size(); ++i) playing[i]->place = static_cast<int>(i);
    }
    static inline std::vector<Animated*> playing;
    static inline bool hasGaps = false;
};

void Animated::JoinFrames() {
    AnimationPass::Add(this);
}
void Animated::LeaveFrames() {
    AnimationPass::Remove(this);
}

bool Animated::Proceed(ClipTime& playing, float seconds, bool loops) {
    const ClipInfo& clip = *playing.Clip;
    double from = playing.Rounds, to = from;
    if (clip.Length > 0)
        to = std::max(0.0, from + seconds / clip.Length);
    else if (!loops)
        to = std::max(from, 1.0);
    playing.Rounds = to;
    if (to <= from) return false;
    bool isNew = std::exchange(playing.IsNew, false);
    bool ends = loops ? std::floor(to) > std::floor(from) : from < 1 && to >= 1;
    if (clip.Events.empty()) return ends;

    // Handlers may play something else, which replaces `playing`.
    std::shared_ptr<const ClipInfo> held = playing.Clip;
    uint64_t id = playing.Id;
    // Of many rounds in one long frame only the last two are told.
    double first = loops ? std::max(std::floor(from), std::floor(to) - 1) : 0, last = loops ? std::floor(to) : 0;
    for (double round = first; round <= last; ++round) {
        for (const ClipEvent& event : held->Events) {
            double at = round + std::min(event.At / held->Length, 1.f);
            const bool isAhead = at > from || (isNew && at == from); // a clip that begins tells its first moment, too
            if (!isAhead || at > to) continue;
            Tell(event, id);
            if (!Plays(id)) return false;
        }
    }
    return ends;
}

// --- Looks

// Between two looks: evenly, or on a curve through all of them.
static ClipLook LookAt(const std::vector<ClipLook>& looks, float at, const ClipInfo& clip) {
    const auto after = std::ranges::upper_bound(looks, at, {}, &ClipLook::At);
    if (after == looks.begin()) return looks.front();
    if (after == looks.end()) return looks.back();
    const int last = static_cast<int>(looks.size()) - 1, to = static_cast<int>(after - looks.begin()), from = to - 1;
    const float length = looks[to].At - looks[from].At, part = (at - looks[from].At) / length;
    // How fast a value changes at a look, times the length of this stretch. A loop's last look is its first one.
    const auto slope = [&](int place, auto value) {
        const bool isEnd = place == 0 || place == last;
        const bool goesOn = clip.Loops && last > 1;                     // beyond its ends
        if (isEnd && !goesOn) return value(looks[0]) - value(looks[0]); // nothing, of whatever type
        const ClipLook &before = looks[isEnd ? last - 1 : place - 1], &behind = looks[isEnd ? 1 : place + 1];
        const float time = isEnd ? looks[last].At - before.At + behind.At - looks[0].At : behind.At - before.At;
        return (value(behind) - value(before)) * (length / time);
    };
    const auto between = [&](auto value) {
        const auto start = value(looks[from]), end = value(looks[to]);
        if (!clip.IsSmooth) return start + (end - start) * part;
        // The curve that passes both looks as fast as the whole one does there: how much each of the four counts.
        const float two = part * part, three = two * part;
        const float ofStart = 2 * three - 3 * two + 1, ofEnd = 3 * two - 2 * three;
        const float ofLeaving = three - 2 * two + part, ofArriving = three - two;
        return start * ofStart + slope(from, value) * ofLeaving + end * ofEnd + slope(to, value) * ofArriving;
    };
    return {at, between([](const ClipLook& look) { return look.Scale; }),
            between([](const ClipLook& look) { return look.Alpha; }),
            between([](const ClipLook& look) { return look.Turn; }),
            between([](const ClipLook& look) { return look.Move; })};
}

void ClipPose::Add(const Ref<SceneObject>& object, const std::vector<ClipLook>& looks) {
    if (!object || looks.empty()) return;
    Posed one{.Object = object, .Looks = &looks, .Scale = object->LocalScale(), .Rotation = object->LocalRotation()};
    one.Moves = std::ranges::any_of(looks, [](const ClipLook& look) { return look.Move != Vector3::Zero; });
    const Ref<RectTransform> rectangle = object->Rectangle();
    one.Place = rectangle ? rectangle->AnchoredPosition3D() : object->LocalPosition();
    one.Fades = rectangle && std::ranges::any_of(looks, [](const ClipLook& look) { return look.Alpha != 1; });
    if (one.Fades) {
        Ref<CanvasGroup> group = object->GetComponent<CanvasGroup>();
        if (!group) group = object->AddComponent<CanvasGroup>();
        one.Alpha = group->Alpha();
    }
    posed.push_back(std::move(one));
}

void ClipPose::Show(const Posed& one, const ClipLook& look) {
    SceneObject& object = *one.Object;
    const Ref<RectTransform> rectangle = object.Rectangle();
    if (one.Moves && rectangle) rectangle->SetAnchoredPosition3D(one.Place + look.Move);
    if (one.Moves && !rectangle) object.SetLocalPosition(one.Place + look.Move);
    if (!rectangle) return;
    object.SetLocalScale(one.Scale * look.Scale);
    object.SetLocalRotation(one.Rotation * Quaternion::Euler(0, 0, look.Turn));
    if (one.Fades) object.GetComponent<CanvasGroup>()->SetAlpha(one.Alpha * look.Alpha);
}

void ClipPose::Show(SceneObject& object, const ClipTime& playing) {
    if (shown != playing.Clip) {
        End();
        shown = playing.Clip;
        if (shown) Add(&object, shown->Looks);
        if (shown)
            for (const ClipPart& part : shown->Parts) Add(object.FindBelow(part.Name), part.Looks);
    }
    float at = playing.Phase() * playing.Length();
    if (shown && shown->Rate > 0 && !playing.HasEnded()) at = std::floor(at * shown->Rate) / shown->Rate;
    for (const Posed& one : posed)
        if (one.Object) Show(one, LookAt(*one.Looks, at, *shown));
}
void ClipPose::End() {
    for (const Posed& one : posed)
        if (one.Object) Show(one, {});
    posed.clear();
    shown = nullptr;
}

void Animated::RunOperation(const SceneObject& object, const ClipEvent& event) {
    ActionArgument argument;
    if (event.HasArgument) {
        // A number reaches operations that take a text, too.
        argument = ActionArgument(event.With);
        argument.Amount = ParseNumberOr<double>(event.With, 0);
    }
    for (const Ref<Component>& component : object.Components())
        if (component && component->RunAction(event.Call, argument)) return;
}

ClipTime::ClipTime(std::shared_ptr<const ClipInfo> clip, double from) : Clip(std::move(clip)) {
    static uint64_t last = 0;
    Id = ++last;
    Rounds = std::isfinite(from) ? std::max(from, 0.0) : 0;
}
bool ClipTime::Is(std::string_view name) const {
    return Clip && Clip->Name == name;
}
const std::string& ClipTime::Name() const {
    static const std::string none;
    return Clip ? Clip->Name : none;
}
float ClipTime::Length() const {
    return Clip ? Clip->Length : 0;
}
float ClipTime::Phase() const {
    if (!Clip) return 0;
    return static_cast<float>(Clip->Loops ? Rounds - std::floor(Rounds) : std::min(Rounds, 1.0));
}
bool ClipTime::HasEnded() const {
    return Clip && !Clip->Loops && Rounds >= 1;
}
