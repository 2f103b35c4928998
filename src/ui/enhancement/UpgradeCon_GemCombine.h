// Joins stones of the five elements, three at a time, into better ones. The player lays up to 33 such triples of one
// rank on a stack and joins them all at once. Until the server agrees the stones stay in the inventory; the list only
// shows how many are left over.
#pragma once

#include "protocol/enums/GrowthLimits.h"
#include "ui/enhancement/UpgradeCon_Base.h"

class ItemIcon_New;

class UpgradeCon_GemCombine : public UpgradeCon_Base {
public:
    static constexpr int Triple = Limits::JoinedElements, MostTriples = Limits::ElementsAtOnce / Triple;
    static constexpr int MostKinds = 5; // so many records fit a request

    void Open() override;
    void Close() override;

    void ClickListItem(const std::shared_ptr<ItemLiveData_New>& item) override; // lays one on the stack
    bool ClickMaterialItem(uint64_t unique) override;                           // likewise
    void ClickArr_ItemIcon(int i);                                              // takes one back
    void ClickWantSequence(); // as many as there are of the lowest rank
    void SetListItemCash(List<uint64_t>& uniques) override;
    bool ListsMaterials() const override { return true; }
    int FirstTab() const override { return 1; }
    void SetListItem(int listArr, const Ref<ListItem_Upgrade>& row, bool bData) override;

    void ClickFuntion() override;
    void ClickFuntionProcess() override;
    void NetworkResult(int result, const List<int>& indexes, const List<int64_t>& uniques);
    void UpdateUi() override;
    void Test() const; // writes to the log what lies on the stack

    List<uint64_t> Staged;                // in the order in which they were laid; every three are a triple
    List<Ref<ItemIcon_New>> Arr_ItemIcon; // the last triple, or the one in the making
    Ref<ItemIcon_New> Top_ItemIcon;       // how many triples there are

private:
    int Triples() const { return Staged.Count() / Triple; }
    int FirstShown() const; // the place of what the first icon shows
    int Left(const ItemLiveData_New& stone) const;
    bool AddMaterial(const Item& stone);
    bool StageRank(int rank); // false when there are too few
    void Show();
    void SetButtonImage();

    // The request that was sent last. Its stones are used up by the answer, also when the panel has closed meanwhile.
    struct Joining {
        bool NetworkReady = false;        // it is under way, and the panel waits for it
        Dictionary<uint64_t, int> Stones; // how many of each
        int OnStack = 0;                  // so many of them still lie on the stack, below all others
    };
    Joining joining;
};
