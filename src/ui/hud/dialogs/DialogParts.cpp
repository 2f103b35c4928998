#include "ui/hud/dialogs/DialogParts.h"

#include "engine/SceneObject.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "ui/framework/UIManager.h"

COMPONENT(ConfirmSizeController, Component, FIELDS(_bOneSizeOver), ACTIONS(SizeChange))
COMPONENT(ClosedControler, Component, FIELDS(), ACTIONS(Close))

void FitDialogBody(RectTransform& body, float add) {
    const Vector2 screen = Input::ScreenSize();
    const float margin = std::max(std::min((1.6f - screen.X / screen.Y) * 178 + 150 + add, 200.f), 50.f);
    body.SetOffsetMax({body.OffsetMax().X, -margin});
    body.SetOffsetMin({body.OffsetMin().X, margin});
}

void ConfirmSizeController::SizeChange() {
    const float height = UIManager::instance->Object().Rectangle()->Height();
    const float scale = _bOneSizeOver ? std::min(height / 1080, 1.f) : height / 1080;
    Object().SetLocalScale({scale, scale, 1});
}
void ConfirmSizeController::Started() {
    lastResolution = Input::ScreenSize();
    SizeChange();
}
void ConfirmSizeController::Step() {
    const Vector2 screen = Input::ScreenSize();
    if (screen == lastResolution) return;
    SizeChange();
    lastResolution = screen;
}

void ClosedControler::Close() {
    Object().SetActive(false);
}
