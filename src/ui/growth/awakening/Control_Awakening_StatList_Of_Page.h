// What the nodes on a page of the awakening give, cluster by cluster, and what the next node costs.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "tables/growth/TextData_Awakening.h"

class Button;
class Image;
class RectTransform;
class Text;
class TextArr;
class _TextData_Awakening;
class _TextData_ItemInfo_New;
struct Color;

class ListItem_Awakening_EachNodeStat : public Component {
public:
    void SetAs_Node(int i32AwakeIndex);

    Ref<Text> _Text_NodeName; // the place of the node in its cluster
    List<Ref<TextArr>> _List_TextArr;
    Ref<SceneObject> _Obj_AvatarGain;
    Ref<Text> _Text_Awake_AvatarGain, _Text_SpeicalSkill;
    Ref<SceneObject> _RectParent_SpeicalSkill_Help;
    Ref<Button> _Button_SpeicalSkill_Help;

    ListItem_Awakening_EachNodeStat() : Component(Steps::None) {}

private:
    void ShowNewLook(const _TextData_Awakening& node); // the new look that the node gives
    void ShowExplanation(const _TextData_Awakening& node);
    void Paint(const _TextData_Awakening& node); // colours the texts by the kind of the node, paler while it is closed
};

class ListItem_Awakeing_StatDataSet : public Component {
public:
    void Set_As_NodeGroup(int i32PageNum, int i32NodeGroup);

    Ref<Text> _Text_MainName;
    List<Ref<ListItem_Awakening_EachNodeStat>> _List_ListItem_EachNodeStat;

    ListItem_Awakeing_StatDataSet() : Component(Steps::None) {}
};

// One of the items that the next node can be paid with.
class ListItem_Awakeing_NeedItem : public Component {
public:
    void SetData(const struct_NeedItem& StrData);
    void Close();
    const struct_NeedItem& NeedItemCopyData() const { return _struct_NeedItem; }

    Ref<Image> _Image_AwakeNeedItem;
    Ref<Text> _Text_AwakeNeedItemCount, _Text_Percent;

    ListItem_Awakeing_NeedItem() : Component(Steps::None) {}

private:
    struct_NeedItem _struct_NeedItem;
};

class Control_Awakening_StatList_Of_Page : public Component {
public:
    void Set_PageData(int i32Page);
    void ShowNext();                                   // what the next node costs, and whether the player has it
    static std::string GetBG_Sprite(int i32HighGroup); // the frame of the list for this awakening, from 1
    void OnClick_Percent();                            // shows the chance or hides it
    void OnClickItemIcon();
    void OnClick_SelectItem(); // opens or closes the list of items that the node can be paid with
    void OnClick_ItemList(int row);
    int NeedItem() const { return _struct_NeedItem._i32Item_Index; } // the item that the player pays with
    bool HasNeedItem() const;

    List<Ref<ListItem_Awakeing_StatDataSet>> _List_ListItem_Awakeing_StatDataSet;
    Ref<Image> _Image_StatList_BackGround;
    Ref<SceneObject> _Obj_Text_PageName_Parent;
    Ref<Text> _Text_PageName, _Text_CurruntPageName, _Text_AwakeNeedItemCount, _Text_AwakePercent;
    Ref<Text> Text_Held; // how many of the item the player has, if the bar at the top doesn't show it
    Ref<Image> _Image_AwakeNeedItem, _Button_Awake;
    List<Ref<ListItem_Awakeing_NeedItem>> Arr_NeedItem;
    Ref<SceneObject> _OBJ_NeedItemList, _Button_SelectItem;
    Ref<RectTransform> _Rect_StatList; // explanations are shown over it

    Control_Awakening_StatList_Of_Page() : Component(Steps::None) {}

private:
    void ShowCluster(const _TextData_Awakening* node); // the cluster of the next node; null when all nodes are open
    void ShowHeld(const _TextData_ItemInfo_New* item); // shows how many of the item the player has
    void SelectNeedItem(const struct_NeedItem& need);

    struct_NeedItem _struct_NeedItem; // the item that the next node is paid with
    int _i32PageNum = -1;
    int chosenItem = 0; // the item that the player has chosen to pay with; 0: none
};
