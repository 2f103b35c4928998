/*
 * Builds a Tween from the fields and keeps it for later calls. Play makes it when there is none,
 * and after that the same one is continued, rewound or restarted, so changed fields count only
 * once Stop has dropped it. Showing and hiding the object drive the same methods.
 */
#include "engine/ui/SceneTween.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/RectTransform.h"

COMPONENT(SceneTween, Component,
          FIELDS(Changes, Goal, Relative, ComesFrom, Length, Curve, Times, BackAndForth, PlaysWhenShown),
          ACTIONS(Play, Rewind, Restart, Stop))

Tween SceneTween::Make() const {
    Ref<SceneObject> object = &Object();
    Ref<RectTransform> rectangle = Object().Rectangle();
    switch (Changes) {
    case Kind::Fade:
        // A CanvasGroup goes before a Graphic if the object has both.
        if (auto group = object->GetComponent<CanvasGroup>()) return Tween::Fade(group, Goal.X, Length);
        return Tween::Fade(object->GetComponent<Graphic>(), Goal.X, Length);
    case Kind::Move:
        if (rectangle && Relative) return Tween::MoveBy(rectangle, Goal.XY(), Length);
        if (rectangle) return Tween::MoveTo(rectangle, Goal.XY(), Length);
        // Without a rectangle the local position is moved, including z. The present place is read
        // now, when the tween is made.
        return Tween::MoveLocalTo(object, Relative ? object->LocalPosition() + Goal : Goal, Length);
    case Kind::Scale: return Tween::ScaleTo(object, Relative ? object->LocalScale().Scaled(Goal) : Goal, Length);
    case Kind::Turn: break;
    }
    return Relative ? Tween::TurnBy(object, Goal, Length) : Tween::TurnTo(object, Goal, Length);
}

void SceneTween::Play() {
    if (tween) return tween.Play();
    tween = Make();
    tween.With(Curve).Loop(Times, BackAndForth);
    if (ComesFrom) tween.From();
}
void SceneTween::Rewind() {
    tween.Rewind();
}
void SceneTween::Restart() {
    // Without a tween there is nothing to return to, so Play makes the first one.
    if (tween)
        tween.Restart();
    else
        Play();
}
void SceneTween::Stop() {
    tween.Kill();
    // Emptied so that the next Play builds a new tween from the present fields.
    tween = {};
}

void SceneTween::Enabled() {
    if (PlaysWhenShown) Restart();
}
void SceneTween::Disabled() {
    tween.Rewind();
}

EnumMembers MembersOf(SceneTween::Kind) {
    using enum SceneTween::Kind;
    // Static, so that the names outlive the call.
    static constexpr EnumMember names[] = {{Fade, "Fade"}, {Move, "Move"}, {Scale, "Scale"}, {Turn, "Turn"}};
    return names;
}
