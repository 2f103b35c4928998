// Takes spare guardians apart: the player picks copies in the list, sees them here and confirms. One copy of each
// always stays.
#pragma once

#include "engine/Containers.h"
#include "ui/growth/guardians/SuhoGrowth.h"

class Image;
enum class Control_SuhoGrow_Restart_e_State : int32_t;

class Control_SuhoGrow_Restart : public SuhoGrowth {
public:
    using State = Control_SuhoGrow_Restart_e_State;
    static constexpr int Most = 50; // kinds at a time

    Control_SuhoGrow_Restart();
    void Open() override;
    void Close() override;
    void Picked(const Ref<ListItem_Suho>& row) override;
    void ClickSuhoIcon(int SuhoId);      // one more copy
    void Click_RestartList(int place);   // one copy less of what that row shows
    void AutoAdd();                      // all that can be spared of the listed grade
    void ClickRewardList();              // what the chosen ones will bring
    void ClickShowRestartRewardExpect(); // asks before it begins
    void ClickRestar();
    // The server's answer: what came of it.
    void ClickRestartResult(int i32Result, const List<int>& i32Arr_ResultItemIndex,
                            const List<bool>& bArr_ResultItemBoundType, const List<int>& i32Arr_ResultItem_Count,
                            int i32RewardExp);
    void Test_ClickRestar(); // for developers: shows an invented result and takes nothing apart
    int GetCurRegistCount(int SuhoId) const { return _Dic_SuhoId_ScrapCount.Get(SuhoId); }

    List<Ref<ListItem_Suho>> ListItem_Suhos;
    Ref<SceneObject> _Obj_None;
    Ref<Image> _Image_Scrap;
    State _e_State;

private:
    void AddList(int SuhoId, int i32Count); // nothing when not so many can be spared
    void MinusList(int SuhoId);             // one copy less
    bool IsFull() const { return _Dic_SuhoId_ScrapCount.Count() >= Most; }
    void ReSetData();
    void UpdateUI();
    int Sum() const;
    int64_t ExpectedExp() const; // that the chosen ones will bring

    Dictionary<int, int> _Dic_SuhoId_ScrapCount; // in the order in which they were picked
};
