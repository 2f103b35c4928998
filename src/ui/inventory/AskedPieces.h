// An item of which the player is asked how many pieces he wants to use, buy, sell, store or discard. All dialogs that
// ask for that write its name and the chosen number with this, the older ones and those of the market, too.
//
//     AskedPieces(_ItemIcon_New->itemInfo).ShowCount(Text_CurValue, count);
#pragma once

#include "engine/Ref.h"

class InputField;
class Text;
class _TextData_ItemInfo_New;

class AskedPieces {
public:
    explicit AskedPieces(const _TextData_ItemInfo_New* row) : item(row) {} // null: an unknown item
    void ShowName(const Ref<Text>& label, const std::string& name) const;  // in the colour of its rank
    void ShowCount(const Ref<Text>& number, int count) const;
    void ShowCount(const Ref<InputField>& number, int count) const;

private:
    const _TextData_ItemInfo_New* item;
};
