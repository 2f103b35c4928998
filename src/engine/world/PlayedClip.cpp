#include "engine/world/PlayedClip.h"

#include "engine/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/AnimationTable.h"
#include "engine/world/Renderer.h"

ClipTime::ClipTime(std::shared_ptr<const ClipInfo> clip, double from) : Clip(std::move(clip)) {
    static uint64_t last = 0;
    Id = ++last;
    Loops = Clip && Clip->Loops;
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
    return static_cast<float>(Loops ? Rounds - std::floor(Rounds) : std::min(Rounds, 1.0));
}
bool ClipTime::HasEnded() const {
    return Clip && !Loops && Rounds >= 1;
}

// --- Looks

// The look at a place in the list, or one beyond its ends: there, a loop goes on. Its last look is the same as its
// first.
static ClipLook LookInLoop(const std::vector<ClipLook>& looks, int place) {
    const int last = static_cast<int>(looks.size()) - 1;
    const float round = looks[last].At - looks[0].At;
    ClipLook look = looks[place < 0 ? last - 1 : place > last ? 1 : place];
    if (place < 0) look.At -= round;
    if (place > last) look.At += round;
    return look;
}
// The look at a time between two looks: on a straight line or, if the clip is smooth, on a curve through all looks.
static ClipLook LookAt(const std::vector<ClipLook>& looks, float at, const ClipInfo& clip) {
    const auto after = std::ranges::upper_bound(looks, at, {}, &ClipLook::At);
    if (after == looks.begin()) return looks.front();
    if (after == looks.end()) return looks.back();
    const int last = static_cast<int>(looks.size()) - 1, to = static_cast<int>(after - looks.begin()), from = to - 1;
    const float length = looks[to].At - looks[from].At, part = (at - looks[from].At) / length;
    // How fast a value changes at a look, multiplied by the length of this stretch.
    const auto slope = [&](int place, auto value) {
        const bool isEnd = place == 0 || place == last, goesOn = clip.Loops && last > 1;
        if (isEnd && !goesOn) return decltype(value(looks[0])){};
        const ClipLook before = LookInLoop(looks, place - 1), behind = LookInLoop(looks, place + 1);
        return (value(behind) - value(before)) * (length / (behind.At - before.At));
    };
    const auto between = [&](auto value) {
        const auto start = value(looks[from]), end = value(looks[to]);
        if (!clip.IsSmooth) return start + (end - start) * part;
        // A cubic curve through both looks. At each of them it is as fast as `slope` says. The four numbers are the
        // shares of both values and both slopes.
        const float square = part * part, cube = square * part;
        const float ofStart = 2 * cube - 3 * square + 1, ofEnd = 3 * square - 2 * cube;
        const float ofLeaving = cube - 2 * square + part, ofArriving = cube - square;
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
    if (!rectangle) return; // an object in the field is only moved
    object.SetLocalScale(one.Scale * look.Scale);
    object.SetLocalRotation(one.Rotation * Quaternion::Euler(0, 0, look.Turn));
    if (one.Fades) object.GetComponent<CanvasGroup>()->SetAlpha(one.Alpha * look.Alpha);
}

void ClipPose::Show(SceneObject& object, const ClipTime& playing) {
    if (shown != playing.Clip) {
        End();
        shown = playing.Clip;
        if (shown) Add(&object, shown->Looks);
        if (shown && !shown->Picture.empty())
            if (const Ref<SpriteRenderer> sprite = object.GetComponent<SpriteRenderer>())
                sprite->Sprite = shown->Picture;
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
