// The older window of those who teach: the own skills, what is taught, and what each asks for.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ItemIcon;
class ScrollView;
class SkillListItem;
class SkillShopUIContainer;
class Text;
class _TextData_SKillInfo;

// A skill that is taught.
class SkillShopListItem : public Component {
public:
    void SetListItem(int skill);
    void ClickItem();
    void ClickInfo();

    int SkillIndex = 0;
    Ref<Image> Image_Icon;
    Ref<Text> Text_Name, Text_Level;               // the latter from which it can be learned, if that comes later
    Ref<SceneObject> Text_ItemHold, Image_Already; // its book is in the bag; it is learned

    SkillShopListItem() : Component(Steps::None) {}
};

// An item that a skill asks for.
class SkillShopNeedItemListItem : public Component {
public:
    bool SetListItem(int item, int cnt); // whether there are enough
    void ClickItem();

    int KeyIndex = 0;
    Ref<SceneObject> Image_InActive;
    Ref<::ItemIcon> ItemIcon;
    Ref<Text> Text_NeedCnt;

    SkillShopNeedItemListItem() : Component(Steps::None) {}
};

class SkillShopDetailUIContainer : public Component {
public:
    void DetailOpen(int keyIndex);
    void Close();

    Ref<Text> Text_Name, Text_TopExplain;

    SkillShopDetailUIContainer() : Component(Steps::None) {}
};

class SkillShopUIContainer : public Component {
public:
    void Open(int npcIndex); // 0: that of the last time
    void Close();
    void CallUIAllOff(); // the same, but the teacher goes on talking
    void SetSkillList(int tab);
    void ClickShopSkill(const Ref<::SkillShopListItem>& listItem);
    void NoneSelected();
    void TrainingClick();
    void ConfirmRecive(bool bConfirm);

    // --- Names that stand beside what was touched until the touch ends
    void ClickMySkillList(const Ref<::SkillListItem>& listItem);
    void ClickNeedSkill();
    void ShowNeedName(const std::string& name, const Color& color);
    void SimpleExplainOff();

    Ref<::SkillShopDetailUIContainer> SkillShopDetailUIContainer;
    List<Ref<SceneObject>> Image_Tab; // they show both lists
    List<Ref<::SkillListItem>> SkillListItem;
    List<Ref<::SkillShopListItem>> SkillShopListItem;
    List<Ref<::SkillShopNeedItemListItem>> SkillShopNeedItemListItem;
    Ref<SceneObject> NeedContainer, RectTransform_NeedSkill, RectTransform_NeedItem, Image_NeedSkillInActive;
    Ref<RectTransform> NeedRest; // money and level, below the rest
    Ref<SceneObject> Image_ShopSelected, SimpleExplain_Need, SimpleExplain_My, TitleContainer;
    Ref<ScrollView> ScrollRect_MySkill, ScrollRect;
    Ref<Image> Image_NeedSkillIcon, Button_Training;
    Ref<SceneObject> Image_SpineNpc_hoonjang, Image_SpineNpc_gangyun;
    Ref<Text> Text_Title, Text_NoNeed, Text_NeedSkill, Text_NeedItem, Text_NeedCoin, Text_NeedStat, Text_NeedSource;
    Ref<Text> Text_SimpleExplain_Need, Text_SimpleExplain_My;
    int Selected_Index = 0, NpcIndex = 0, CurTab = 0;
    bool bAllCheck = false; // the chosen skill can be learned

    SkillShopUIContainer() : Component(Steps::None) {}

private:
    void ShopSelected(const Ref<::SkillShopListItem>& row);
    // What the chosen skill asks for, from the top. Each tells whether the player has it.
    bool ShowNeededSkill(const _TextData_SKillInfo& skill);
    bool ShowNeededItems(const _TextData_SKillInfo& skill);
    bool ShowNeededRest(const _TextData_SKillInfo& skill);
    Routine ShowName(Ref<SceneObject> popup);
};
