// Rows of the older window for talismans and mounts: in their lists, among what is to be joined, and as cards that show
// what came of it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ItemIcon;
class SpriteAnimController;
class Text;

// A talisman that the player has; a press uses one.
class ListItem_BuJeog : public Component {
public:
    void Show(int talisman);
    void ClickListItem();
    Routine WholeCoolTime(float fRemain, float fCool); // runs down its cool-down

    Ref<SceneObject> Button_Type1_BuJeog, Image_BotBG, Image_InActive, Image_Regist;
    Ref<Image> Image_BuJeog, Image_WholeCool;
    Ref<Text> Text_Name, Text_Cnt, Text_Effect; // and for how long
    int iBuJeogIdx = 0;

    ListItem_BuJeog() : Component(Steps::None) {}

private:
    RunningRoutine cooling;
};

// One of those that can be joined; a press adds as many as a joining takes.
class ListItem_BuJeogCombine : public Component {
public:
    void Show(int talisman);
    void ClickListItem();
    void Choose(int count);

    Ref<SceneObject> Image_Regist; // some of it are chosen
    Ref<Image> Image_BuJeog;
    Ref<Text> Text_Name, Text_Cnt;
    int BIdx = 0, CombineCnt = 0;

    ListItem_BuJeogCombine() : Component(Steps::None) {}
};

// A mount that the player has; a press gets onto it.
class ListItem_Horse : public Component {
public:
    void Show(int mount);
    void ClickListItem();

    Ref<Image> Image_Horse;
    Ref<SceneObject> Image_Regist, Image_Grown; // it is the one that is ridden; it can be joined
    Ref<Text> Text_Name, Text_Cnt;
    int HIdx = 0;

    ListItem_Horse() : Component(Steps::None) {}
};

// One that is fully grown; a press chooses it for a joining, or no longer.
class ListItem_HorseCombine : public Component {
public:
    void Show(int mount);
    void ClickListItem();
    void Choose(bool on);

    Ref<SceneObject> Image_Regist;
    Ref<Image> Image_Horse;
    Ref<Text> Text_Name, Text_Cnt;
    int HIdx = 0;
    int CombineCnt = 0; // 1 while it is chosen

    ListItem_HorseCombine() : Component(Steps::None) {}
};

// A card that lies face down. Pressed, it shows one picture after the other for three seconds and then its own.
class CombineResultCard : public Component {
public:
    void ClickResult();
    bool IsOpen() const { return bOpen; }

    Ref<Image> Image_Deco_C; // its back
    Ref<SpriteAnimController> Image_ClickEff;
    Ref<Text> Text_Name;
    std::function<void()> Opened; // once for each card that is dealt

    CombineResultCard() : Component(Steps::None) {}

protected:
    void Deal(int id);
    void ShowFace(); // at once
    virtual List<int> Known() const = 0;
    virtual void ShowPicture(int id) = 0;
    virtual void ShowName(int id) = 0;

private:
    Routine Shuffle();
    void Flash();

    int shown = 0;
    bool bOpen = false, bClicked = false;
    RunningRoutine corRoutine;
};
class ListItem_BuJeogCombineResult : public CombineResultCard {
public:
    void SetCard(int bidx);
    void BuJeogCardChangeEffEnd() { ShowFace(); } // whether it was pressed or not

    Ref<::ItemIcon> ItemIcon;

protected:
    List<int> Known() const override;
    void ShowPicture(int id) override;
    void ShowName(int id) override;
};
class ListItem_HorseCombineResult : public CombineResultCard {
public:
    void SetCard(int hidx);
    void HorseCardChangeEffEnd() { ShowFace(); } // whether it was pressed or not

    Ref<Image> Image_Horse;

protected:
    List<int> Known() const override;
    void ShowPicture(int id) override;
    void ShowName(int id) override;
};

// A set of mounts, with its members below it.
class ListItem_CollectionHorse : public Component {
public:
    Ref<Image> Button_Item;
    Ref<SceneObject> Image_InActive; // the player never had it
    int HorseIdx = 0;

    ListItem_CollectionHorse() : Component(Steps::None) {}
};
class ListItem_Collection : public Component {
public:
    void SetCollectionListItem(int cidx);
    void ShowMembers(const List<int>& mounts);
    void ClickListItem(); // opens or closes the members

    Ref<Text> Text_Name, Text_Stat;
    Ref<SceneObject> CollectionHorseList;
    List<Ref<::ListItem_CollectionHorse>> ListItem_CollectionHorse;
    bool bOpen = false;
    int collectionIdx = 0;                        // the set
    int collectionHorseCnt = 0, gainHorseCnt = 0; // its members; those that the player has had

    ListItem_Collection() : Component(Steps::None) {}
};
