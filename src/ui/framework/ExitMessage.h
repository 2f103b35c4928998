// The question that the back key opens in the field: quit, stay, or go on hunting without the player.
#pragma once

#include "engine/Component.h"

class Image;
class Text;

class ExitMessage : public Component {
public:
    void OkButton();
    void CancelButton();
    void SetOfflineObj(); // offers hunting offline while it is possible
    void ClickOfflineMode();
    void OfflineMove_ConfirmRecive(bool confirm);

    Ref<Image> _Btn_OfflineMode;
    Ref<Text> Text_NoOffline; // why it can't be pressed
    Ref<Text> Text_Waits;     // what is worth coming back for

    ExitMessage() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override;

private:
    float shownAt = 0;
};
