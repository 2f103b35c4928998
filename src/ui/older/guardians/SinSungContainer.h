// Gives ("Buyeo") a guardian divine nature ("SinSung"), in the older window. A stone brings new lines of stats, which
// stand beside the old ones until the player chooses between them. The newer window can also lock lines.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

#include <span>

class Image;
class ItemIcon_New;
class SuhoIcon;
class Text;

// A line of divine nature. New lines are uncovered one after the other.
class SinSung_Stat : public Component {
public:
    void Show(uint32_t line); // line: a NatureDetail; 0 hides the line
    void activeEff();         // uncovers the line

    Ref<Text> Text_Stat, Text_Var;
    Ref<SceneObject> eff;
    Ref<Image> Cover;
    bool bEff = false; // whether the line is covered at first
    float fDelay = 0;  // seconds until the line is uncovered

    SinSung_Stat() : Component(Steps::None) {}

protected:
    void Enabled() override;
};

// A stone of the bag.
class ListItem_BuyeoItem : public Component {
public:
    void ClickItem();

    Ref<ItemIcon_New> ItemIcon;
    uint64_t ItemUnique = 0;

    ListItem_BuyeoItem() : Component(Steps::None) {}
};

class SinSungContainer : public Component {
public:
    void Open(int sinsuID, uint64_t itemUnique); // itemUnique: the stone to choose; 0: none
    void Close();                                // back to the guardian's page
    void ItemUpdate();                           // the bag has changed

    // --- The stone
    void ClickBuyeoItem(ListItem_BuyeoItem& row);
    void ClickBuyeoItemIcon(); // takes the stone out again
    void ClickSinSungBuyeo();  // uses it

    // --- The decision on the new lines
    void SinSungBuyeoResult(int iSinsuIndex);   // the server has given this guardian new lines
    void ClickCancel();                         // keeps the old lines
    void ClickConfirm();                        // takes the new ones
    void ClickClose();                          // asks before it leaves a result without a decision
    void SinSungBuyeoApplyResult(int iConfirm); // the server has carried out the decision, a RollAnswer

    // --- For developers: shows a result that costs no stone
    void SinSungBuyeoTest();
    void SinSungBuyeoApplyTest();

    Ref<Text> Text_Title, Text_BuyeoItemName, Text_Max, Text_My, Text_Cost;
    Ref<SuhoIcon> SinSuIcon;
    Ref<ItemIcon_New> BuyeoItemIcon;
    List<Ref<SinSung_Stat>> SinSung_Stat_Before, SinSung_Stat_After;
    Ref<SceneObject> Image_EffAlpha_Before, Image_EffAlpha_After; // flash over the lines
    Ref<Image> Button_Type1_SinSungBuyeo, Button_Type1_Cancel, Button_Type1_Confirm;
    List<Ref<::ListItem_BuyeoItem>> ListItem_BuyeoItem;
    Ref<SceneObject> Image_Selected, Image_NotRegist_Item, TestContainer, Chosen;
    int OpenSinSuID = 0;          // the guardian
    uint64_t BuyeoItemUnique = 0; // the chosen stone; 0: none
    bool bSinSungState = false;   // new lines wait for a decision

    SinSungContainer() : Component(Steps::None) {}

private:
    void SetBuyeoItem(uint64_t unique); // unique: the stone to use; 0: none
    void SetBuyeoBtn();                 // shows the price, or why the button can't be pressed
    void SetBuyeoItemList(uint64_t chosen);
    void ShowResult(std::span<const uint32_t> before, std::span<const uint32_t> after);
    void ShowOwnLines();
    void SetDecision(bool on);                    // on: the player can choose between the old and the new lines
    void Ask(const char* question, int decision); // question: the key of a text; decision: a RollAnswer
};
