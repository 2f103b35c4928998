#include "ui/social/PopupPlace.h"

#include "engine/SceneObject.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "ui/framework/UIManager.h"

void StandAtPress(SceneObject& body) {
    RectTransform& rectangle = *body.Rectangle();
    rectangle.RebuildNow();
    const Vector3 scale = body.LossyScale();
    const float width = rectangle.Width() * scale.X, height = rectangle.Height() * scale.Y;
    const Vector2 screen = Input::ScreenSize(), pressed = Input::MousePosition();
    const float highest = screen.Y - height;
    // No lower than its own height: so a popup on the newest line of the chat leaves that line in view.
    const float y = std::clamp(pressed.Y, std::min(height, highest), highest);
    const float x = std::max(std::min(pressed.X, screen.X - width / 2), width / 2);
    body.SetPosition({x, y, 0});
}

void CoverScreenBehind(const Ref<RectTransform>& button, SceneObject& body) {
    SceneObject& cover = button->Object();
    // Once it fills the screen it keeps that place, whoever its parent is.
    cover.SetParent(&UIManager::instance->Object());
    button->SetAnchors({0, 0}, {1, 1});
    cover.SetLocalScale(Vector3::One);
    button->SetOffsetMin({});
    button->SetOffsetMax({});
    cover.SetParent(body.Parent());
    cover.SetSiblingIndex(body.SiblingIndex());
    cover.SetActive(true);
}
