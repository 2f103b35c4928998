// A row of the player's shopping list at a store: the goods, and a slider for their number. One press puts the whole
// list into a deal.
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
    static constexpr int Most = 9999; // the highest number of goods without a limit

    virtual void Fill(const _TextData_NPCShopInfo_New& goods, int most, int count);
    void ClickListItem() override; // shows the details of the goods
    void ClickValue(int delta);
    void ClickMax();

    Ref<Slider> slider;
    Ref<ItemIcon_New> itemIcon_New;
    Ref<InputField> Input_CurValue; // can be null
    Ref<Text> Text_Name;
    Ref<Image> _Image_Money;
    Ref<Text> Text_Price; // the price of one
    bool bIsInit = false;

protected:
    virtual void ShowCount(int count);

private:
    void Init();
    void SliderEvent(float value);
    void OnInputEndEdit(const std::string& text);
};

// A smaller row, for layouts of the store: only the slider, with the icon, the name and the number of the goods.
class ListItem_Store_Favorite : public ListItem_AutoShop {
public:
    static constexpr int MostHere = 3000;

    void Fill(const _TextData_NPCShopInfo_New& goods, int most, int count) override;

    Ref<Text> Text_CurValue;

protected:
    void ShowCount(int count) override;
};
