// The zodiac stones. One of each animal can be equipped; spare ones are joined to better ones. The slots themselves can
// be made stronger, and good stones may be drawn again for a while.
#pragma once

#include "protocol/Growth.h"
#include "protocol/enums/Growth.h"
#include "ui/framework/UICon.h"

#include <span>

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

class UICon_ZodiacStone : public UICon {
public:
    void Open() override;
    void Close() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickMainTab(int tab);
    void ClickSubTab(int tab); // 0 all grades, 1 the best … 6 the least
    int ChosenGrade() const;   // by that tab; 0 all
    void ClickIcon(const Ref<ZodiacStoneIcon>& icon);
    void ClickSlotIcon(const Ref<ZodiacStoneIcon>& icon);
    void DequipAll();
    void CloseEachZodiacStoneInfo(); // nothing is chosen any more

    // --- After answers
    void RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> info);
    void RefreshEquipTab();
    void RefreshList();                                       // stays where it was scrolled to
    void SetEquipEffect();                                    // flashes on the slot that SetEquipType has named
    void SetEquipType(int typeNum) { _iEquipType = typeNum; } // a stone is on its way into that slot, from 1
    void SetStoneCostText();
    void UpdateContentsPower();
    void UpdateZodiactStone_Badge(); // the dots of its tabs
    void UpdateDicTotalAbility();

    int currentSubTab = 0;
    int slotMinLevel = 0;
    Dictionary<int, int> Dic_totalAbility; // what all slots give, by stat
    List<STRUCT_REDRAWINFO> List_RandomZodiac;

    Ref<ZodiacEffectCon> EffectCon;
    Ref<ZodiacSettingCon> SettingCon;
    Ref<ZodiacSynthesisCon> SynthesisCon;
    Ref<ZodiacStoneSlotCon> SlotCon;
    Ref<Control_EightStone_Redraw> RedrawCon;
    List<Ref<Text>> Text_MainTab, Text_SubTab;
    List<Ref<SceneObject>> Obj_MainTabSelected, Obj_SubTabSelected;
    Ref<SceneObject> Obj_SubTab, Obj_SynthesisPart, Obj_NoneList, Obj_ActivityEffect, Obj_ChangeBadge, Obj_ConfirmBadge;
    Ref<RectTransform> Rect_List;
    Ref<InfinitScroll> infinitScroll;
    Ref<Text> Text_Power, Text_StoneCost;

protected:
    void Created() override;

private:
    void AllOff();
    void OpenList(); // of the pages that have one
    void FillList(bool fromTop);
    void ListHeld(int grade);
    void ListMissing(int grade);
    void MarkPressed(const ListItem_ZodiacStone& row); // it shows another stone now
    void NoteSeen(const _TextData_ZodiacStoneInfo& stone);
    bool IsMarkedNew(const _TextData_ZodiacStoneInfo& stone) const; // until the window is closed
    void ShowStat(bool on);                                         // in place of what all stones give
    void FrameStone(const Ref<ZodiacStoneIcon>& icon);              // in the list and in its slot
    void TellStone(const _TextData_ZodiacStoneInfo& stone);
    bool IsTab(Enum_Zodiac tab) const { return currentCondition == tab; }

    Enum_Zodiac currentCondition = Enum_Zodiac::None;
    List<std::shared_ptr<Zodiac_HoldInfo>> List_Zodiac;
    Ref<ZodiacStoneIcon> prevIcon; // pressed last, and its stone: another press there equips it
    int prevIndex = 0;
    Dictionary<int, List<int>> _dic_Check_ZodiacStoneIndex; // new stones that were seen, by grade
    int _iEquipType = 0;                                    // the slot whose stone is on its way, from 1; 0 none
};
