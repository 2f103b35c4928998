// The divine nature of a beast in the older window, with the stones that the player has for it. It only shows: the
// newer window grants it. The test buttons show what a result would look like.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

#include <span>

class Image;
class ItemIcon_New;
class ItemLiveData_New;
class SuhoIcon;
class Text;

// A line of it. It can light up a moment after it comes.
class SinSung_Stat : public Component {
public:
    void activeEff();
    void Show(uint32_t line); // 0 hides it

    Ref<Text> Text_Stat, Text_Var;
    Ref<SceneObject> eff;
    Ref<Image> Cover;
    float fDelay = 0;
    bool bEff = false;

    SinSung_Stat() : Component(Steps::None) {}

protected:
    void Enabled() override;
};

// A stone.
class ListItem_BuyeoItem : public Component {
public:
    void ClickItem();

    Ref<ItemIcon_New> ItemIcon;
    uint64_t ItemUnique = 0;

    ListItem_BuyeoItem() : Component(Steps::None) {}
};

class SinSungContainer : public Component {
public:
    void Open(int sinsuID, uint64_t itemUnique);
    void Close(); // back to the beast in its window
    void ClickClose();
    void ItemUpdate();   // the bag has changed
    void ShowOwnLines(); // what the beast has now

    void ClickBuyeoItem(ListItem_BuyeoItem& row);
    void ClickBuyeoItemIcon(); // puts the stone back
    void ClickCancel();
    void ClickBuyeo();
    void ClickConfirm();

    void SinSungBuyeoResult(std::span<const uint32_t> sinsungInfo);
    void SinSungBuyeoApplyResult(int iConfirm, int iSinsuIndex, std::span<const uint32_t> sinsungInfo, bool bTest);
    void SinSungBuyeoTest();
    void SinSungBuyeoApplyTest();

    Ref<Text> Text_Title, Text_BuyeoItemName, Text_Max, Text_My, Text_Cost;
    Ref<SuhoIcon> SinSuIcon;
    Ref<ItemIcon_New> BuyeoItemIcon;
    List<Ref<SinSung_Stat>> SinSung_Stat_Before, SinSung_Stat_After;
    Ref<SceneObject> Image_EffAlpha_Before, Image_EffAlpha_After; // flash when they are shown
    Ref<Image> Button_Type1_SinSungBuyeo, Button_Type1_Cancel, Button_Type1_Confirm;
    List<Ref<::ListItem_BuyeoItem>> ListItem_BuyeoItem;
    Ref<SceneObject> Image_Selected, Image_NotRegist_Item, TestContainer;
    int OpenSinSuID = 0;
    uint64_t BuyeoItemUnique = 0;
    bool bSinSungState = false; // a result waits for a decision

    SinSungContainer() : Component(Steps::None) {}

private:
    void SetBuyeoItem(uint64_t unique);
    void SetBuyeoBtn(uint64_t unique);
    void SetBuyeoItemList(uint64_t unique);
    void SetDecision(bool on);
};
