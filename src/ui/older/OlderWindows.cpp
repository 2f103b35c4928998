#include "ui/older/OlderWindows.h"

#include "engine/ui/Image.h"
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

void SetOlderButton(const Ref<Image>& button, bool isUsable) {
    button->SetSpriteName(isUsable ? "Button_00" : "Button_04");
    button->TakesTouches = isUsable;
}
