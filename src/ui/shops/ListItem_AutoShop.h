// A row of the list of what is always bought: the goods, and a slider for how many.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class InputField;
class ItemIcon_New;
class Slider;
class Text;
class _TextData_NPCShopInfo_New;

class ListItem_AutoShop : public ListItem {
public:
    static constexpr int Most = 9999; // of goods without a limit

    void Fill(const _TextData_NPCShopInfo_New& goods, int most, int count);
    void ClickListItem() override; // shows the goods
    void ClickValue(int delta);
    void ClickMax();

    Ref<Slider> slider;
    Ref<ItemIcon_New> itemIcon_New;
    Ref<InputField> Input_CurValue; // may be missing
    Ref<Text> Text_Name;
    Ref<Image> _Image_Money;
    Ref<Text> Text_Price; // of one
    bool bIsInit = false;

private:
    void Init();
    void SliderEvent(float value);
    void OnInputEndEdit(const std::string& text);
};
