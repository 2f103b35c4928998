// The pictures and rows of the zodiac-stone window.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Image;
class Text;
class _TextData_ZodiacStoneInfo;
class _TextData_ZodiacStoneSlotInfo;
struct SP_ZODIACSTONE_COMBINE;

// The icon of a zodiac stone, or of a slot with its level.
class ZodiacStoneIcon : public Component {
public:
    void SetIcon(const _TextData_ZodiacStoneInfo& data);
    void SetSlotIcon(const _TextData_ZodiacStoneSlotInfo* data); // null: the slot isn't enchanted yet
    void SetSlotIcon(const ZodiacStoneIcon& selectIcon);         // shows the same slot as another icon
    void ShowNoSlot();
    void ClickIcon();
    void ClickSlotIcon();

    static constexpr int NoStone = 0, NoSlot = -1;
    int iIndex = NoStone, iGrade = 0; // the stone that it shows, and the grade of that
    int infoSlotIndex = NoSlot;       // the slot that it stands for, from 0; in lists of stones it stands for none

    Ref<Image> Image_ZodiacStone, Image_GradeBack;
    Ref<Text> TextEnchantStep;
    List<Ref<SceneObject>> Image_GradeBg, Image_SlotGradeBg_Back, Image_SlotGradeBg_Front; // one for each grade

    ZodiacStoneIcon() : Component(Steps::None) {}

private:
    int SlotRank() const; // the grade of the slot's level; 0: it isn't enchanted yet, or the icon stands for no slot
    // The marks of a stone's grade and of a slot's rank; 0: none. glows: the rank's colour also shines around the icon.
    void ShowFrames(int stoneGrade, int slotRank, bool glows = false);
};

class ListItem_ZodiacStone : public ListItem {
public:
    void SetText(int count); // count: how many of this stone the player has to spare
    void SetEquip(bool isEquip);
    void ClickListItem() override;

    int iIndex = 0; // the stone
    Ref<ZodiacStoneIcon> Icon;
    // Shown on an equipped stone, on one that the player doesn't have, and on a new one.
    Ref<SceneObject> Filter, Img_None, _obj_Badge_Parent_ListItem_ZodiacStone;
    Ref<Text> Text_StoneCount;
};

// A row for one level of a slot.
class ListItem_ZodiacSlotInfoAll : public ListItem {
public:
    // colorCheck: the slot has this level now; the other levels are grey.
    void SetText(const std::string& title, const std::string& enchant, bool colorCheck);

    Ref<Text> _TitleText, _EnchantText;
};

// A place for a stone that is to be joined with others.
class ListItem_ZodiacSynthesis : public Component {
public:
    void ClickSynthesisIcon();

    int iIndex = 0, iSeat = 0; // the stone that lies there, 0 for none, and the number of the place
    Ref<ZodiacStoneIcon> ZodiacIcon;

    ListItem_ZodiacSynthesis() : Component(Steps::None) {}
};

// A strip with the stones that joining has made, for layouts that want one.
class ZodiacResult : public Component {
public:
    void SetResultIcon(const SP_ZODIACSTONE_COMBINE& receive);

    List<Ref<SceneObject>> ResultObj; // a place for each stone, with its icon and its name
    List<Ref<ZodiacStoneIcon>> ResultIcons;
    List<Ref<Text>> Text_ResultItems;

    ZodiacResult() : Component(Steps::None) {}
};
