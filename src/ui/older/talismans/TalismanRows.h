// Rows of the older window for talismans and mounts: rows of its lists, and rows to choose what to join.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class Text;

// A talisman that the player has. A press uses one of them.
class ListItem_BuJeog : public Component {
public:
    void Show(int talisman);
    void ClickListItem();
    Routine WholeCoolTime(float fRemain, float fCool); // shows how the cool-down passes

    Ref<SceneObject> Button_Type1_BuJeog, Image_BotBG, Image_InActive, Image_Regist;
    Ref<Image> Image_BuJeog, Image_WholeCool;
    Ref<Text> Text_Name, Text_Cnt, Text_Effect; // Text_Effect: the stats, and how long they last
    int iBuJeogIdx = 0;                         // the talisman, an item

    ListItem_BuJeog() : Component(Steps::None) {}

private:
    RunningRoutine cooling;
};

// A talisman that can be joined. A press adds as many as one joining takes.
class ListItem_BuJeogCombine : public Component {
public:
    void Show(int talisman);
    void ClickListItem();
    void Choose(int count); // count: how many are to be joined

    Ref<SceneObject> Image_Regist;   // shown while some of them are chosen
    Ref<SceneObject> Image_InActive; // covers talismans of which the player has too few to join them
    Ref<Image> Image_BuJeog;
    Ref<Text> Text_Name, Text_Cnt;
    int BIdx = 0, CombineCnt = 0; // the talisman; how many of it are chosen

    ListItem_BuJeogCombine() : Component(Steps::None) {}
};

// A mount that the player has. A press rides it.
class ListItem_Horse : public Component {
public:
    void Show(int mount);
    void ClickListItem();

    Ref<Image> Image_Horse;
    Ref<SceneObject> Image_Regist, Image_Grown; // shown on the mount that he rides; shown when it can be joined
    Ref<Text> Text_Name, Text_Cnt;
    int HIdx = 0; // the mount

    ListItem_Horse() : Component(Steps::None) {}
};

// A fully grown mount. A press chooses it for joining, or gives it up again.
class ListItem_HorseCombine : public Component {
public:
    void Show(int mount);
    void ClickListItem();
    void Choose(bool on);
    bool IsChosen() const { return isChosen; }

    Ref<SceneObject> Image_Regist; // shown while it is chosen
    Ref<Image> Image_Horse;
    Ref<Text> Text_Name, Text_Cnt;
    int HIdx = 0; // the mount

    ListItem_HorseCombine() : Component(Steps::None) {}

private:
    bool isChosen = false;
};

// One mount of a set.
class ListItem_CollectionHorse : public Component {
public:
    Ref<Image> Button_Item;
    Ref<SceneObject> Image_InActive; // covers a mount that the player has never had

    ListItem_CollectionHorse() : Component(Steps::None) {}
};
// A set of mounts.
class ListItem_Collection : public Component {
public:
    void SetCollectionListItem(int cidx); // cidx: the set
    void ClickListItem();                 // shows or hides the mounts of the set

    Ref<Text> Text_Name, Text_Stat;
    Ref<SceneObject> CollectionHorseList;
    List<Ref<::ListItem_CollectionHorse>> ListItem_CollectionHorse;

    ListItem_Collection() : Component(Steps::None) {}

private:
    int ShowMembers(const List<int>& mounts); // returns how many of them the player has had
};
