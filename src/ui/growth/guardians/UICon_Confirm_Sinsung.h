// Grants divine nature to a guardian or a transform: up to four lines of stats, rolled anew with each stone. Locked
// lines stay, which takes more stones. What is rolled holds at once.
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
struct class_EnchantOption;

// A line: a stat with its value, marked by how good the value is.
class ListItem_SinsungStat : public ListItem {
public:
    void SetListItem(int iStatIndex, int iStatValue, int iStatRank); // without a stat it is hidden, unless it's locked
    void Clear() { SetListItem(0, 0, 0); }
    void Set_Effect(int iGrade); // 1 to 6; 0 changes nothing
    void ClickLock();
    void LockChange(bool bLock);
    int GetGrade() const { return _iStatGrade; }

    Ref<Text> _Text_Stat, _Text_StatValue;
    Ref<Image> _Image_Lock;
    bool _bLock = false;
    int _iStatGrade = 0;
    Dictionary<std::string, Ref<EffectEndEvent>> effDic; // those that it holds, by name

private:
    void ShowLock();
};

// The stone that is used.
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
    void Open(enum_SinsungType SinsungType, int iIndex, uint64_t itemUnique);
    void OpenSound() override;
    void Close() override;

    // --- The stone
    bool SetSinsungItem(uint64_t unique); // 0: the window picks one itself. Always true: the picker may close.
    void MiniInvenOpen();
    void ClickProbablityInfo();
    bool GetLockCount() const; // whether another line can be locked; a message tells why not
    void SetCostCountUpdate(); // how many stones a roll takes

    // --- Rolling
    void ClickSinSungEnchant();
    void ConfirmSinSungEnChantAlarm(bool confirm, bool bCheck); // the answer; bCheck: don't ask again
    void ChangeSinsungEnchant();
    void SinSungResult(std::span<const uint32_t> sinsungInfo, int iSinsungIndex); // it holds at once

    // --- Keeping the last roll or taking it back: offered when the window opens anew, not right after the roll
    void ClickConfirm();
    void ClickCancel();
    // What has come of it, a RollAnswer; what was rolled counts as kept.
    void SinSungApplyResult(int iConfirm, int iSinsungIndex, std::span<const uint32_t> sinsungInfo,
                            enum_SinsungType type);

    // The lines that hold now, whether or not this window is open.
    static void TakeOver(enum_SinsungType type, int index, std::span<const uint32_t> lines);
    static Array<uint32_t, 4> LinesOf(enum_SinsungType type, int index);
    static bool IsWaiting(enum_SinsungType type, int index); // the own character has rolled it and not decided yet
    static int FindGrade(const class_EnchantOption& range, int value); // the grades are even parts of it

    Ref<Text> _Text_Title;
    Ref<SceneObject> _Obj_NonSinsung; // tells that there is no line
    Ref<ListItem_Suho> _ListItem_Suho;
    Ref<ListItem_Transform> _ListItem_Transform;
    Ref<ListItem_SinsungItem> _ListItem_SinsungItem;
    List<Ref<ListItem_SinsungStat>> SinSung_Stat_Before;
    Ref<Image> _Button_Keep, _Button_Enchant, _Button_Change;
    Ref<Text> _Text_Keep, _Text_Enchant, _Text_Change;
    Ref<Image> _Image_Cost;
    Ref<Text> Text_Cost, Text_ConsumeCount, Text_SimpleExplain; // the last names the stone
    Ref<SceneObject> Obj_Before;                                // while a roll waits: what it would take the place of
    Ref<Text> Text_Before;
    Ref<Text> Text_Lines; // whether the lines hold or wait
    int OpenSinsugID = 0; // the guardian or the transform
    uint64_t SinsungItemUnique = 0;
    int iMaxLockCount = 0; // with the chosen stone
    enum_SinsungType _enum_SinsungType;
    bool _bWarring = false; // the player doesn't want to be warned again

private:
    struct Ways;
    static const Ways* WayOf(enum_SinsungType type); // null for neither kind
    const OptionRoll* RollOf(int item) const;        // what that stone can roll; null for any other item
    int GradeOf(int stat, int value) const;
    int Locked() const;
    bool LosesGoodLine() const;       // by another roll
    void ShowSpirit(const Ways& way); // whose nature it is
    void ShowLines(const Dictionary<int, int>& nature);
    void MoveLocksUp();
    void UseStone(const ItemLiveData_New& stone);
    std::shared_ptr<ItemLiveData_New> AnyStone() const; // one that isn't locked, if there is any
    void SetMatterItem(uint64_t wanted);                // that one isn't there; 0: none was wanted
    void ShowMissingStone(const Ways& way);
    void ShowStone(int index, int count);
    void SetDecision(bool on);
    void ShowCost(const OptionRoll* roll, bool hasStone); // of a roll with that kind of stone
    void Ask(const char* Ways::*text, int decision);
};
