// A small window that shows that gathering takes its time.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Text;

class UICON_Confirm_GetheringGage : public UICon {
public:
    void ConfirmGage(const std::string& _title, float _fTimer);

    Ref<Image> Img_Gage;
    Ref<Text> Text_Title;
    float fTimer = 0, fCurTime = 0; // seconds

protected:
    void Enabled() override;
    void Step() override;

private:
    void Restart();
};
