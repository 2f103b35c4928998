// The pictures and rows of the zodiac-stone window.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Image;
class Text;
class _TextData_ZodiacStoneInfo;
class _TextData_ZodiacStoneSlotInfo;

// A stone, or a slot with its level.
class ZodiacStoneIcon : public Component {
public:
    void SetIcon(const _TextData_ZodiacStoneInfo& data);
    void SetGrade();
    void SetSlotIcon(const _TextData_ZodiacStoneSlotInfo* data); // none: not enchanted yet
    void SetSlotIcon(const ZodiacStoneIcon& selectIcon);         // looks like that one
    void ShowNoSlot();
    void ClickIcon();
    void ClickSlotIcon();

    static constexpr int NoStone = 0, NoSlot = -1;
    int iIndex = NoStone;               // the stone; on the page of the slots the slot, which is asked for by its name
    int Slot() const { return iIndex; } // from 0, or NoSlot
    void SetSlot(int slot) { iIndex = slot; }
    int iGrade = 0;
    int infoSlotIndex = -1; // whose level shows around a stone; -1 in lists

    Ref<Image> Image_ZodiacStone, Image_GradeBack;
    Ref<Text> TextEnchantStep;
    List<Ref<SceneObject>> Image_GradeBg, Image_SlotGradeBg_Back, Image_SlotGradeBg_Front; // by grade

    ZodiacStoneIcon() : Component(Steps::None) {}

private:
    void ClearFrames();
    void ShowRank();
};

class ListItem_ZodiacStone : public ListItem {
public:
    void SetText(int count);
    void SetEquip(bool isEquip);
    void ClickListItem() override;

    int iIndex = 0;
    Ref<ZodiacStoneIcon> Icon;
    Ref<SceneObject> Filter, Img_None, _obj_Badge_Parent_ListItem_ZodiacStone; // equipped, not held, new
    Ref<Text> Text_StoneCount;
};

// One level of a slot.
class ListItem_ZodiacSlotInfoAll : public ListItem {
public:
    void SetText(const std::string& title, const std::string& enchant, bool colorCheck);

    Ref<Text> _TitleText, _EnchantText;
};

// A place for a stone that is to be joined.
class ListItem_ZodiacSynthesis : public Component {
public:
    void ClickSynthesisIcon();

    int iIndex = 0, iSeat = 0;
    Ref<ZodiacStoneIcon> ZodiacIcon;

    ListItem_ZodiacSynthesis() : Component(Steps::None) {}
};
