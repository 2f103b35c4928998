// The panel of the monster book for one monster: the items that the player hands in for it, the reward for that, and
// what the monster drops.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Control_BookWarp;
class Image;
class ItemIcon_New;
class ListItem_DropItemAccordion;
class RectTransform;
class Text;
class _TextData_MonsterDogamInfo;

// What the button beside a monster in the book does: hand in things, or claim the reward.
enum class Enum_DogamCondition : int32_t { None = 0, Collect = 1, Reward = 2 };

class MonsterCollectInfoCon : public Component {
public:
    void SetListItem_MonsterCon(int index); // shows this monster of the book
    void SetButtonInfo();                   // shows what the player has for it, and what the button does
    enum InfoTab { Information, Drops };
    void ClickMonsterInfoTab(InfoTab tab);
    void ClickCollectOrReceiveBtn();
    // ClickMap shows where the monster lives, ClickWarp takes the player there. If it lives in a dungeon, both open the
    // window of dungeons; but ClickWarp leads a player who is in that dungeon to the monster.
    void ClickMap();
    void ClickWarp();
    void Click_TargetHunt_Add_CheckBox();
    void Set_TargetHunt_Add_Button(bool on); // for layouts: whether that box can be pressed

    Ref<Text> Text_MonsterName, Text_CollectItem, Text_RewardItem, Text_CollectCount, Text_CollectionData, Text_BtnText;
    Ref<Text> Text_CollectHeld; // how many of the items are in the bag, and how many are still needed
    Ref<ItemIcon_New> CollectionItemInfo, RewardItemInfo;
    Ref<SceneObject> Obj_Taken; // a mark on the reward
    Ref<SceneObject> Obj_CollectBadge;
    Ref<SceneObject> Obj_StoryClosed; // shown in place of the monster's story until all items are handed in
    Ref<Image> Btn_RewardReceive;
    List<Ref<Text>> Text_MonsterInfoTab;
    List<Ref<SceneObject>> Obj_MonsterInfoTabSelected; // one for each tab, shown on its button
    Ref<SceneObject> Image_DropLock;                   // covers the tab with the drops until all items are handed in
    Ref<RectTransform> Obj_MonsterInfo_ScrollView;
    Ref<SceneObject> Obj_MonsterInfo_BotCon, Obj_MonsterInfo_DropList_ScrollView;
    List<Ref<ListItem_DropItemAccordion>> _ItemGroupAccordions; // copies of the first one are made if more are needed
    Ref<Text> Text_CheckBox_Title;
    Ref<SceneObject> Button_CheckBox, obj_CheckBox; // the box to tick if automatic hunting should prefer this monster
    Ref<Control_BookWarp> control_BookWarp;

    Enum_DogamCondition currentBtn{}; // what the button does at the moment

    MonsterCollectInfoCon() : Component(Steps::None) {}

private:
    void SetMonsterInfo();
    void SetMonsterInfo_DropList();
    void Set_TargetHuntModeUI(bool on);

    const _TextData_MonsterDogamInfo* monster = nullptr; // the monster that the panel shows
};
