// The window of zodiac stones. The player can equip one stone for each of the twelve animals, and join spare stones to
// better ones. He can make the slots stronger, too, and draw good stones again for a while.
#pragma once

#include "protocol/enums/Growth.h"
#include "ui/draws/ShowsRedraws.h"
#include "ui/framework/UICon.h"

class ConfirmCon;
class Control_EightStone_Redraw;
class Image;
class InfinitScroll;
class ListItem_ZodiacStone;
class RectTransform;
class Text;
class ZodiacEffectCon;
class ZodiacSettingCon;
class ZodiacStoneIcon;
class ZodiacStoneSlotCon;
class ZodiacSynthesisCon;
class _TextData_ZodiacStoneInfo;
struct Zodiac_HoldInfo;

class UICon_ZodiacStone : public UICon, public ShowsRedraws {
public:
    void Open() override;
    void Close() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickMainTab(int tab);
    void ClickSubTab(int tab); // tab: 0 for all grades, 1 for the best grade, 6 for the lowest
    int ChosenGrade() const;   // the grade of that tab; 0: all
    // A stone was pressed: shows its details, and a second press equips it or takes it off. On the page for synthesis
    // it is put on a page to be joined.
    void ClickIcon(const Ref<ZodiacStoneIcon>& icon);
    void ClickSlotIcon(const Ref<ZodiacStoneIcon>& icon); // a slot was pressed that can be enchanted
    void DequipAll();
    void CloseEachZodiacStoneInfo(); // closes the details, so that no stone is chosen any more

    // --- After answers
    void RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> info) override;
    void RefreshEquipTab();        // other stones are equipped
    void RefreshList();            // keeps the place to which the list was scrolled
    void SetEquipEffect(int slot); // a stone was put into this slot
    void SetStoneCostText();       // shows how much the player has of what enchanting slots costs
    void UpdateContentsPower();
    void UpdateZodiactStone_Badge(); // refreshes the red dots of the tabs

    int currentSubTab = 0; // see ClickSubTab

    Ref<ZodiacEffectCon> EffectCon;
    Ref<ZodiacSettingCon> SettingCon;
    Ref<ZodiacSynthesisCon> SynthesisCon;
    Ref<ZodiacStoneSlotCon> SlotCon;
    Ref<Control_EightStone_Redraw> RedrawCon;
    Ref<::ConfirmCon> ConfirmCon; // for layouts that show a single one of the stones in that list
    List<Ref<Text>> Text_MainTab, Text_SubTab;
    List<Ref<SceneObject>> Obj_MainTabSelected, Obj_SubTabSelected;
    Ref<SceneObject> Obj_SubTab, Obj_SynthesisPart, Obj_NoneList, Obj_ActivityEffect, Obj_ChangeBadge, Obj_ConfirmBadge;
    Ref<RectTransform> Rect_List;
    Ref<InfinitScroll> infinitScroll;
    Ref<Text> Text_Power, Text_StoneCost;

protected:
    void Created() override;

private:
    void ShowOwnGround();
    void AllOff();
    void OpenList(); // opens the list, on pages that have one
    void FillList(bool fromTop);
    void ListHeld(int grade);
    void ListMissing(int grade);
    // Shows the dot of a new stone, which stays until the window is closed. With one, all new ones of its grade are
    // marked: who sees one has seen them all. FillList tells that, so that the dots of the tab and the menu go out at
    // once.
    void MarkNew(const ListItem_ZodiacStone& row, const _TextData_ZodiacStoneInfo& stone);
    bool IsTab(Enum_Zodiac tab) const { return currentCondition == tab; }

    Enum_Zodiac currentCondition = Enum_Zodiac::None;
    List<std::shared_ptr<Zodiac_HoldInfo>> List_Zodiac; // the stones in the list, also those that the player lacks
    // The stone that was pressed last, whose details are shown. A second press equips it, or takes it off; the press
    // after that counts as a first one again.
    struct Pressed {
        int prevIndex = 0;     // the stone; 0: none
        bool IsInSlot = false; // pressed among the equipped stones, not in the list
        bool IsSecond = false;
    };
    Pressed pressed;
    void Show(const Pressed& now); // also frames the stone in the list, if it was pressed there, and in its slot
    void FrameRow(const ListItem_ZodiacStone& row);         // gives the row its frame, or takes it off
    Dictionary<int, List<int>> _dic_Check_ZodiacStoneIndex; // the stones marked as new, by grade; see MarkNew
};
