// A small window with a gauge that fills up while the player gathers something.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Text;

class UICON_Confirm_GetheringGage : public UICon {
public:
    void ConfirmGage(const std::string& _title, float _fTimer); // _fTimer: seconds until it closes

    Ref<Image> Img_Gage;
    Ref<Text> Text_Title;
    float fTimer = 0, fCurTime = 0; // seconds until the window closes, and seconds since it opened

protected:
    void Enabled() override;
    void Step() override;

private:
    void Restart();
};
