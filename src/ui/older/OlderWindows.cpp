#include "ui/older/OlderWindows.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/GameMain.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/MainUIContainer.h"
#include "ui/older/PlayUIManager.h"

ConfirmManager& OlderDialog() {
    ConfirmManager& dialog = *Game().PlayUIManager_->ConfirmManager_;
    dialog.Object().SetActive(true);
    return dialog;
}

void LendTopBar(const Ref<SceneObject>& title) {
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    if (root && root->MainUIContainer_)
        root->MainUIContainer_->SetTopUI(title ? title : &root->MainUIContainer_->Object(), false);
}

void SetOlderButton(const Ref<Image>& button, bool isUsable, const char* lit) {
    button->SetSpriteName(isUsable ? lit : "Button_04");
    button->TakesTouches = isUsable;
}

void MoveMark(const Ref<SceneObject>& mark, const Ref<SceneObject>& row, const Ref<SceneObject>& home) {
    mark->SetActive(false);
    mark->SetParent(row ? row : home, Keep::Local);
    mark->SetLocalPosition(Vector3::Zero);
    if (!row) return;
    mark->SetLocalScale(Vector3::One);
    mark->Rectangle()->Stretch();
    mark->SetActive(true);
}
