// The question that the back key opens in the field: whether to quit, to stay, or to let the character hunt offline.
#pragma once

#include "engine/Component.h"

class Image;
class Text;

class ExitMessage : public Component {
public:
    void OkButton(); // quits; not by a press just after the question has appeared, see its layout
    void CancelButton();
    void SetOfflineObj(); // shows whether offline hunting is possible now
    void ClickOfflineMode();
    void OfflineMove_ConfirmRecive(bool confirm);

    Ref<Image> _Btn_OfflineMode;
    Ref<Text> Text_NoOffline; // says why the button can't be pressed

    ExitMessage() : Component(Steps::None) {}

protected:
    void Enabled() override;
};
