// A gauge that fills over the older window of talismans while some are joined. Until it is full, the player can call it
// off.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Text;

class UICon_Confirm_ItemMaking : public UICon {
public:
    using UICon::Open;
    // whenOver: called exactly once. isFull is false when the making was called off, also by closing the window below.
    void Open(std::function<void(bool isFull)> whenOver);
    void Close() override;

    Ref<Text> Text_Title;
    Ref<Image> Img_Gage;
    float fGageSpeed = 0.1f; // the part of the gauge that fills every tenth of a second

protected:
    void Disabled() override;

private:
    Routine Making();
    void End(bool isFull);

    std::function<void(bool isFull)> ended;
};
