// A plain gauge over an older window while something is made. Until it is full, the player can still call it off.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Text;

class UICon_Confirm_ItemMaking : public UICon {
public:
    using UICon::Open;
    void Open(std::function<void(bool isFull)> whenOver); // told exactly once, also when the window below closes
    void Close() override;

    Ref<Text> Text_Title;
    Ref<Image> Img_Gage;
    float fGageSpeed = 0.1f; // of the whole, ten times a second

protected:
    void Disabled() override;

private:
    Routine Making();
    void End(bool isFull);

    std::function<void(bool isFull)> ended;
};
