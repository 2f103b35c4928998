// The older window of teachers of skills: the player's own skills, those that he can learn, and what the chosen one
// needs.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ItemIcon;
class ScrollView;
class SkillListItem;
class SkillShopUIContainer;
class Text;
class _TextData_ItemInfo_New;
class _TextData_SKillInfo;

// A skill that the teacher has.
class SkillShopListItem : public Component {
public:
    void SetListItem(int skill);
    void ClickItem(); // chooses the skill
    void ClickInfo(); // tells more about it

    int SkillIndex = 0;
    Ref<Image> Image_Icon;
    // Text_Level: the level from which the player can learn it, if that is higher than his own
    Ref<Text> Text_Name, Text_Level;
    Ref<SceneObject> Text_ItemHold; // shown when its book lies in the bag
    Ref<SceneObject> Image_Already; // shown when he has learned it

    SkillShopListItem() : Component(Steps::None) {}
};

// An item that is needed to learn a skill.
class SkillShopNeedItemListItem : public Component {
public:
    void SetListItem(int item, int cnt); // cnt: how many are needed
    void ClickItem();                    // tells the item's name and who sells it

    int KeyIndex = 0;
    Ref<SceneObject> Image_InActive;
    Ref<::ItemIcon> ItemIcon;
    Ref<Text> Text_NeedCnt;

    SkillShopNeedItemListItem() : Component(Steps::None) {}
};

// What a skill does and costs.
class SkillShopDetailUIContainer : public Component {
public:
    void DetailOpen(int keyIndex);
    void Close();

    Ref<Text> Text_Name, Text_TopExplain;

    SkillShopDetailUIContainer() : Component(Steps::None) {}
};

class SkillShopUIContainer : public Component {
public:
    void Open(int npcIndex); // npcIndex: the teacher; 0: the same as last time
    void Close();
    void CallUIAllOff();        // also closes the window, but lets the teacher finish speaking
    void SetSkillList(int tab); // tab: an OlderSkills::Tab
    void ShowOffers();          // shows anew what can be learned, and keeps the chosen skill
    void ClickShopSkill(const Ref<::SkillShopListItem>& listItem);
    void NoneSelected();
    void TrainingClick();              // asks whether to learn the chosen skill, or tells why that isn't possible
    void ConfirmRecive(bool bConfirm); // the player's answer

    // --- Names of icons, shown until the press ends
    void ClickMySkillList(const Ref<::SkillListItem>& listItem);
    void ClickNeedSkill(); // the skill that has to be learned before
    void ShowNeedName(const std::string& name, const _TextData_ItemInfo_New* item); // item: null for a skill
    void SimpleExplainOff();

    Ref<::SkillShopDetailUIContainer> SkillShopDetailUIContainer;
    List<Ref<SceneObject>> Image_Tab; // mark the chosen tab, which is for both lists
    List<Ref<::SkillListItem>> SkillListItem;
    List<Ref<::SkillShopListItem>> SkillShopListItem;
    List<Ref<::SkillShopNeedItemListItem>> SkillShopNeedItemListItem;
    Ref<SceneObject> NeedContainer, RectTransform_NeedSkill, RectTransform_NeedItem, Image_NeedSkillInActive;
    Ref<SceneObject> Image_ShopSelected, SimpleExplain_Need, SimpleExplain_My, TitleContainer;
    Ref<ScrollView> ScrollRect_MySkill, ScrollRect;
    Ref<Image> Image_NeedSkillIcon, Button_Training;
    Ref<SceneObject> Image_SpineNpc_hoonjang, Image_SpineNpc_gangyun;
    Ref<Text> Text_Title, Text_NoNeed, Text_NeedSkill, Text_NeedItem, Word_NeedCoin, Text_NeedCoin, Text_NeedStat,
        Text_NeedSource;
    Ref<Text> Text_SimpleExplain_Need, Text_SimpleExplain_My;
    int Selected_Index = 0; // the chosen skill; 0: none
    int NpcIndex = 0, CurTab = 0;
    bool bAllCheck() const; // the player can learn the chosen skill
    // The first skill of the list that he can learn now; 0: none. tab: an OlderSkills::Tab
    static int FirstToLearn(int tab);

    SkillShopUIContainer() : Component(Steps::None) {}

private:
    void FillLists();
    void ShopSelected(const Ref<::SkillShopListItem>& row);
    // what the chosen skill needs, from the top down
    void ShowNeededSkill(const _TextData_SKillInfo& skill);
    void ShowNeededItems(const _TextData_SKillInfo& skill);
    void ShowNeededRest(const _TextData_SKillInfo& skill);
    Routine ShowName(Ref<SceneObject> popup);
};
