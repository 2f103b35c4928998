// A healer's offer. The price rises with each use of the healer's group, which the server counts.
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
    void ClickHealing();
    void ClickCancel() { Close(); }

    Ref<Text> _notifyText, Text_Why; // what she says; why she can't heal now
    Ref<Text> _myPriceName, _payPriceName, _myPriceText, _payPriceText;
    Ref<Button> _HealingBtn;
    Ref<Image> _myPriceImg, _payPriceImg;

private:
    void GetPriceTypeAndNotifyText(const _TextData_NPCFunctionInfo& data);

    const _TextData_NPCFunctionInfo* _functionData = nullptr; // the price that holds while it is open
};
