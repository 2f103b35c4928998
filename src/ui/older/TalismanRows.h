// Rows of the older windows for talismans and mounts. Their tables have no rows any more, so that they stay empty
// unless somebody hands them something.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ItemIcon;
class SpriteAnimController;
class Text;

class ListItem_BuJeog : public Component {
public:
    Routine WholeCoolTime(float fRemain, float fCool); // runs down its cool-down

    Ref<SceneObject> Button_Type1_BuJeog, Image_BotBG, Image_UnRegist, Image_InActive, Image_Regist, Image_Badge;
    Ref<Image> Image_BuJeog, Image_WholeCool;
    Ref<Text> Text_Name, Text_Cnt;
    int iUIType = 0;
    float fRemainCoolT = 0, fOriginCoolT = 0;

    ListItem_BuJeog() : Component(Steps::None) {}
};
class ListItem_BuJeogCombine : public Component {
public:
    Ref<SceneObject> Button_BuJeog, Image_Regist;
    Ref<Image> Image_BuJeog;
    Ref<Text> Text_Name, Text_Cnt;
    int CombineCnt = 0;

    ListItem_BuJeogCombine() : Component(Steps::None) {}
};
class ListItem_Horse : public Component {
public:
    Ref<Image> Image_Horse;
    Ref<SceneObject> Image_BotBG, Image_UnRegist, Image_InActive, Image_Regist;
    Ref<Text> Text_Cnt;
    int HIdx = 0, UIType = 0;

    ListItem_Horse() : Component(Steps::None) {}
};
class ListItem_HorseCombine : public Component {
public:
    Ref<SceneObject> Button_Horse, Image_Regist;
    Ref<Image> Image_Horse;
    Ref<Text> Text_Cnt;
    int HIdx = 0, CombineCnt = 0;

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
    void BuJeogCardChangeEffEnd(bool /*bClick*/) { ShowFace(); }

    Ref<::ItemIcon> ItemIcon;

protected:
    List<int> Known() const override;
    void ShowPicture(int id) override;
    void ShowName(int id) override;
};
class ListItem_HorseCombineResult : public CombineResultCard {
public:
    void SetCard(int hidx);
    void HorseCardChangeEffEnd() { ShowFace(); }

    Ref<Image> Image_Horse;

protected:
    List<int> Known() const override;
    void ShowPicture(int id) override;
    void ShowName(int id) override;
};

// A collection of mounts, with its members below it.
class ListItem_CollectionHorse : public Component {
public:
    Ref<Image> Button_Item;
    Ref<Text> Text_Cnt;
    Ref<SceneObject> Image_InActive;

    ListItem_CollectionHorse() : Component(Steps::None) {}
};
class ListItem_Collection : public Component {
public:
    void SetCollectionListItem(int cidx);
    void ClickListItem(); // opens or closes the members

    Ref<Text> Text_Name, Text_Stat;
    Ref<SceneObject> CollectionHorseList;
    List<Ref<::ListItem_CollectionHorse>> ListItem_CollectionHorse;
    bool bOpen = false;
    int collectionHorseCnt = 0, gainHorseCnt = 0;

    ListItem_Collection() : Component(Steps::None) {}
};
