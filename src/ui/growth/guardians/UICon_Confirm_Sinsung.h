// Gives a guardian or transform its divine nature: up to four lines of stats. Each stone rolls the lines anew. The
// player can lock lines, which then stay but make a roll cost more stones. The rolled lines count at once.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

#include <span>

class EffectEndEvent;
class Image;
class ItemIcon_New;
class ItemLiveData_New;
class ListItem_Suho;
class ListItem_Transform;
class Text;
enum class enum_SinsungType : int32_t;
struct OptionRoll;
struct UseNote;
struct class_EnchantOption;

// One line: a stat and its value, with an effect for the grade of the value.
class ListItem_SinsungStat : public ListItem {
public:
    // A line without a stat is hidden, unless it's locked.
    void SetListItem(int iStatIndex, int iStatValue, int iStatRank);
    void Clear() { SetListItem(0, 0, 0); }
    void Set_Effect(int iGrade); // iGrade: 1 to 6; 0 changes nothing
    void ClickLock();
    void LockChange(bool bLock); // marks the line as locked
    int GetGrade() const { return _iStatGrade; }

    Ref<Text> _Text_Stat, _Text_StatValue;
    Ref<Image> _Image_Lock;
    bool _bLock = false;
    int _iStatIndex = 0, _iStatGrade = 0;
    Dictionary<std::string, Ref<EffectEndEvent>> effDic; // the effects that this line has already, by name

private:
    void ShowLock();
};

// Shows the stone that the next roll uses.
class ListItem_SinsungItem : public ListItem {
public:
    void SetListItem(int iItemIndex, int iItemCount);
    void ClickListItem() override {}

    Ref<ItemIcon_New> _ItemIcon;
    Ref<Image> _Image_Blur;
};

class UICon_Confirm_Sinsung : public UICon {
public:
    UICon_Confirm_Sinsung();
    using UICon::Open;
    // iIndex: the guardian or transform; itemUnique: as for SetSinsungItem.
    void Open(enum_SinsungType SinsungType, int iIndex, uint64_t itemUnique);
    void OpenSound() override;
    void Close() override;

    // --- The stone for the next roll (UICon_Confirm_Sinsung_Stone.cpp)
    void SetSinsungItem(uint64_t unique); // unique: a stone of the bag; 0: the window chooses one
    void MiniInvenOpen();
    void ClickProbablityInfo();
    void SetCostCountUpdate(); // shows how many stones a roll costs

    // --- Locking lines
    void ClickLock(ListItem_SinsungStat& line); // locks the line, or opens it again
    bool GetLockCount() const;                  // whether another line can be locked, in spite of its name

    // --- Rolling
    void ClickSinSungEnchant();
    void ConfirmSinSungEnChantAlarm(bool confirm, bool bCheck); // bCheck: the player doesn't want to be asked again
    void ChangeSinsungEnchant();                                // rolls without another question
    void SinSungResult(std::span<const uint32_t> sinsungInfo, int iSinsungIndex); // the server's answer to a roll

    // --- Keeping the last roll or taking the old lines back, which is offered when the window is next opened
    void ClickConfirm();
    void ClickCancel();
    // The server's answer to that decision. sinsungInfo: the lines that count now. iConfirm: RollAnswer::Keep, also
    // when the old lines have come back; after Leave the window closes.
    void SinSungApplyResult(int iConfirm, int iSinsungIndex, std::span<const uint32_t> sinsungInfo);

    static int FindGrade(const class_EnchantOption& range, int value); // the grades split the range evenly

    Ref<Text> _Text_Title;
    Ref<SceneObject> _Obj_NonSinsung; // says that there are no lines yet
    Ref<ListItem_Suho> _ListItem_Suho;
    Ref<ListItem_Transform> _ListItem_Transform;
    Ref<ListItem_SinsungItem> _ListItem_SinsungItem;
    List<Ref<ListItem_SinsungStat>> SinSung_Stat_Before;
    Ref<Image> _Button_Keep, _Button_Enchant, _Button_Change;
    Ref<Text> _Text_Keep, _Text_Enchant, _Text_Change;
    Ref<Image> _Image_Cost;
    Ref<Text> Text_Cost, Text_ConsumeCount, Text_SimpleExplain; // Text_SimpleExplain: the name of the stone
    Ref<SceneObject> Obj_Before; // shown while a roll waits for the player's decision; has the old lines
    Ref<Text> Text_Before;
    Ref<Text> Text_Lines; // says whether the lines are new or those from before
    int OpenSinsugID = 0; // the guardian or transform
    // The stone for the next roll; 0: none. Once it is used up it stays here until the player has chosen the next.
    uint64_t SinsungItemUnique = 0;
    enum_SinsungType _enum_SinsungType;

private:
    struct Ways;
    static const Ways* WayOf(enum_SinsungType type); // null for any other type
    const OptionRoll* RollOf(int item) const; // what this stone can roll; null for an item that isn't such a stone
    const OptionRoll* OwnRoll() const;        // of the chosen stone; null if the player has none
    int GradeOf(int stat, int value) const;
    int Locked() const;
    int StonesForRoll() const;          // how many stones the next roll takes
    int CostWithLocks(int stone) const; // the same if this is the chosen stone and lines are locked; otherwise 0
    UseNote Explain(int stone) const;   // for the list from which the player chooses a stone
    bool LosesGoodLine() const;         // whether the next roll would replace a good line
    bool _bWarring() const;             // the player doesn't want to be warned of that again
    void ShowSpirit();                  // shows the guardian or transform
    void ShowLines(const Dictionary<int, int>& nature);
    void ShowRolled(int index, std::span<const uint32_t> lines);
    void SetMatterItem();  // chooses a stone, or shows that one is missing
    void AfterLastStone(); // the chosen stone is used up: the player has to choose the next one himself
    void UseStone(const ItemLiveData_New& stone);
    // Prefers one that isn't locked, and of these one like the last that was used for this spirit; null if there is
    // none.
    std::shared_ptr<ItemLiveData_New> AnyStone() const;
    int MissingStone() const; // which stone to show if the player has none
    void ShowStone(int index, int count);
    void SetDecision(bool on);                            // on: a roll waits for the player's decision
    void ShowCost(const OptionRoll* roll, bool hasStone); // roll: of the shown stone
    void Ask(const char* Ways::*text, int decision);
};
