// The window in which a healer offers to heal the player. The price rises each time he uses healers of the same group;
// the server counts that.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Text;
class _TextData_NPCFunctionInfo;

class UICon_Recovery : public UICon {
public:
    void Open(int npcIndex);
    void Open() override;
    void Close() override;
    void ShowOffer(); // shows anew whether the player can be healed now
    void ClickHealing();
    void ClickCancel() { Close(); }

    Ref<Text> _notifyText, Text_Why; // what the healer says, and why she can't heal the player now
    Ref<Text> _myPriceName, _payPriceName, _myPriceText, _payPriceText;
    Ref<Button> _HealingBtn;
    Ref<Image> _myPriceImg, _payPriceImg;

private:
    void GetPriceTypeAndNotifyText(const _TextData_NPCFunctionInfo& data); // fills the window

    const _TextData_NPCFunctionInfo* _functionData = nullptr; // the row with the price while the window is open
};
