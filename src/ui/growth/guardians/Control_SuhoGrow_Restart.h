// Takes spare guardians apart. The player picks copies in the list, sees them on this panel and confirms. One copy of
// each guardian can't be taken apart.
#pragma once

#include "engine/Containers.h"
#include "ui/growth/guardians/SuhoGrowth.h"

class Image;

// What the page does on which guardians are taken apart.
enum class Control_SuhoGrow_Restart_e_State : int32_t {
    Ready = 0,
    Close = 1,
    WaitServerRespone = 2,
    ScrapAnimation = 3,
    WaitConfirm = 4
};

class Control_SuhoGrow_Restart : public SuhoGrowth {
public:
    using State = Control_SuhoGrow_Restart_e_State;
    static constexpr int Most = 50; // so many different guardians at a time

    Control_SuhoGrow_Restart();
    void Open() override;
    void Close() override;
    void Picked(const Ref<ListItem_Suho>& row) override;
    void ClickSuhoIcon(int SuhoId);      // adds a copy of this guardian
    void Click_RestartList(int place);   // removes one copy of the guardian in that row
    void AutoAdd();                      // adds all spare copies of the grade that the list shows
    void ClickRewardList();              // shows what the picked guardians will bring
    void ClickShowRestartRewardExpect(); // asks the player before the guardians are taken apart
    void ClickRestar();                  // takes them apart
    // The server's answer. i32Result: 0 for a success; the lists have the item, whether it is bound, and the count of
    // each thing that the guardians have brought.
    void ClickRestartResult(int i32Result, const List<int>& i32Arr_ResultItemIndex,
                            const List<bool>& bArr_ResultItemBoundType, const List<int>& i32Arr_ResultItem_Count,
                            int i32RewardExp);
    void Test_ClickRestar(); // for developers: shows a made-up result without taking anything apart
    int GetCurRegistCount(int SuhoId) const { return _Dic_SuhoId_ScrapCount.Get(SuhoId); } // how many copies are picked

    List<Ref<ListItem_Suho>> ListItem_Suhos;
    Ref<SceneObject> _Obj_None;
    Ref<Image> _Image_Scrap;
    State _e_State; // WaitServerRespone: guardians are being taken apart, so no other request is sent

private:
    void AddList(int SuhoId, int i32Count); // does nothing if there aren't so many spare copies
    void MinusList(int SuhoId);             // removes one copy
    bool IsFull() const { return _Dic_SuhoId_ScrapCount.Count() >= Most; }
    void ReSetData();
    void UpdateUI();
    int Sum() const;
    int64_t ExpectedExp() const; // the experience that the picked guardians will bring
    int ExpectedStones() const;

    // By guardian, how many copies are picked; in the order in which they were picked.
    Dictionary<int, int> _Dic_SuhoId_ScrapCount;
};
