// Rows of the older window for talismans and mounts: rows of its lists, rows to choose what to join, and cards with the
// results.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ItemIcon;
class SpriteAnimController;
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
    int iBuJeogIdx = 0;

    ListItem_BuJeog() : Component(Steps::None) {}

private:
    RunningRoutine cooling;
};

// A talisman that can be joined. A press adds as many as one joining takes.
class ListItem_BuJeogCombine : public Component {
public:
    void Show(int talisman);
    void ClickListItem();
    void Choose(int count);

    Ref<SceneObject> Image_Regist; // shown while some of them are chosen
    Ref<Image> Image_BuJeog;
    Ref<Text> Text_Name, Text_Cnt;
    int BIdx = 0, CombineCnt = 0;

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
    int HIdx = 0;

    ListItem_Horse() : Component(Steps::None) {}
};

// A fully grown mount. A press chooses it for joining, or gives it up again.
class ListItem_HorseCombine : public Component {
public:
    void Show(int mount);
    void ClickListItem();
    void Choose(bool on);

    Ref<SceneObject> Image_Regist;
    Ref<Image> Image_Horse;
    Ref<Text> Text_Name, Text_Cnt;
    int HIdx = 0;
    int CombineCnt = 0; // 1 when it is chosen, otherwise 0

    ListItem_HorseCombine() : Component(Steps::None) {}
};

// A card that lies face down. After a press it shows different pictures for three seconds, then its own.
class CombineResultCard : public Component {
public:
    void ClickResult();
    bool IsOpen() const { return bOpen; }

    Ref<Image> Image_Deco_C; // the back of the card
    Ref<SpriteAnimController> Image_ClickEff;
    Ref<Text> Text_Name;
    std::function<void()> Opened; // called once for each card when it shows its picture

    CombineResultCard() : Component(Steps::None) {}

protected:
    void Deal(int id);
    void ShowFace(); // shows the card's picture at once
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
    void BuJeogCardChangeEffEnd() { ShowFace(); } // shows the result even if the card wasn't pressed

    Ref<::ItemIcon> ItemIcon;

protected:
    List<int> Known() const override;
    void ShowPicture(int id) override;
    void ShowName(int id) override;
};
class ListItem_HorseCombineResult : public CombineResultCard {
public:
    void SetCard(int hidx);
    void HorseCardChangeEffEnd() { ShowFace(); } // shows the result even if the card wasn't pressed

    Ref<Image> Image_Horse;

protected:
    List<int> Known() const override;
    void ShowPicture(int id) override;
    void ShowName(int id) override;
};

// One mount of a set.
class ListItem_CollectionHorse : public Component {
public:
    Ref<Image> Button_Item;
    Ref<SceneObject> Image_InActive; // covers a mount that the player has never had
    int HorseIdx = 0;

    ListItem_CollectionHorse() : Component(Steps::None) {}
};
class ListItem_Collection : public Component {
public:
    void SetCollectionListItem(int cidx);
    void ShowMembers(const List<int>& mounts);
    void ClickListItem(); // shows or hides the mounts of the set

    Ref<Text> Text_Name, Text_Stat;
    Ref<SceneObject> CollectionHorseList;
    List<Ref<::ListItem_CollectionHorse>> ListItem_CollectionHorse;
    bool bOpen = false;
    int collectionIdx = 0;                        // the set
    int collectionHorseCnt = 0, gainHorseCnt = 0; // how many mounts the set has; how many of them the player has had

    ListItem_Collection() : Component(Steps::None) {}
};
