// The panel of the monster book for one monster: what is handed in for it, what that brings, and what it drops.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/enums/Collections.h"

class Control_BookWarp;
class Image;
class ItemIcon_New;
class ListItem_DropItemAccordion;
class ListItem_MonsterCon;
class RectTransform;
class Text;
class _TextData_MonsterDogamInfo;

class MonsterCollectInfoCon : public Component {
public:
    void SetListItem_MonsterCon(const Ref<ListItem_MonsterCon>& row); // what it shows from now on
    enum InfoTab { Information, Drops };
    void ClickMonsterInfoTab(InfoTab tab);
    void ClickCollectOrReceiveBtn();
    // Where it lives, on the map or in person. For those of dungeons both open the window of these.
    void ClickMap();
    void ClickWarp();
    void Click_TargetHunt_Add_CheckBox();

    Ref<Text> Text_MonsterName, Text_CollectItem, Text_RewardItem, Text_CollectCount, Text_CollectionData, Text_BtnText;
    Ref<Text> Text_CollectHeld; // how many are in the bag, and how many are still needed
    Ref<ItemIcon_New> CollectionItemInfo, RewardItemInfo;
    Ref<SceneObject> Obj_Taken;                         // on the reward
    Ref<SceneObject> Obj_CollectBadge, Obj_StoryClosed; // in place of the story until all was handed in
    Ref<Image> Btn_RewardReceive;
    List<Ref<Text>> Text_MonsterInfoTab;
    List<Ref<SceneObject>> Obj_MonsterInfoTabSelected; // each lies on its button
    Ref<SceneObject> Image_DropLock;                   // on the second tab, until all was handed in
    Ref<RectTransform> Obj_MonsterInfo_ScrollView;
    Ref<SceneObject> Obj_MonsterInfo_BotCon, Obj_MonsterInfo_DropList_ScrollView;
    List<Ref<ListItem_DropItemAccordion>> _ItemGroupAccordions; // the first is cloned for more
    Ref<SceneObject> Button_CheckBox, obj_CheckBox;             // automatic hunting prefers it
    Ref<Control_BookWarp> control_BookWarp;

    Enum_DogamCondition currentBtn{}; // what the button does

    MonsterCollectInfoCon() : Component(Steps::None) {}

private:
    void SetMonsterInfo();
    void SetButtonInfo();
    void SetMonsterInfo_DropList();
    void Set_TargetHuntModeUI(bool on);

    const _TextData_MonsterDogamInfo* monster = nullptr; // that is shown
};
