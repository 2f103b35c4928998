// The panel that joins stones of the five elements: three stones become a better one. The player puts up to 33 such
// triples of one rank on a stack and joins them all at once. The stones stay in the inventory until the server agrees;
// the list only shows how many of them aren't on the stack.
#pragma once

#include "protocol/enums/GrowthLimits.h"
#include "ui/enhancement/UpgradeCon_Base.h"

class ItemIcon_New;

class UpgradeCon_GemCombine : public UpgradeCon_Base {
public:
    static constexpr int Triple = Limits::JoinedElements, MostTriples = Limits::ElementsAtOnce / Triple;
    static constexpr int MostKinds = 5; // a request holds at most so many stacks of stones

    void Open() override;
    void Close() override;

    void ClickListItem(const std::shared_ptr<ItemLiveData_New>& item) override; // puts one stone on the stack
    bool ClickMaterialItem(uint64_t unique) override;                           // puts one stone on the stack
    void ClickArr_ItemIcon(int i); // takes a stone back; i: its icon, from 0
    void ClickWantSequence();      // fills the stack with stones of the lowest rank that has enough
    void SetListItemCash(List<uint64_t>& uniques) override;
    bool ListsMaterials() const override { return true; }
    bool ListsRanked() const override { return false; }
    Parts UsedParts() const override { return {.Material = false, .Change = "UI.UpgradeCon.GemCombine.Imprint"}; }
    void ClickChgButton() override; // opens the panel that engraves the stones
    void SetListItem(int listArr, const Ref<ListItem_Upgrade>& row, bool bData) override;

    void ClickFuntion() override;
    void ClickFuntionProcess() override;
    void NetworkResult(int result, const List<int>& indexes, const List<int64_t>& uniques);
    void UpdateUi() override;
    void CombineEnd(); // takes all stones off the stack but those that the icons show
    void Test() const; // writes the content of the stack to the log

    List<uint64_t> Staged; // the stack, in the order in which the stones were added; three in a row are a triple
    List<Ref<ItemIcon_New>> Arr_ItemIcon; // the stones of the last triple, which may be incomplete
    Ref<ItemIcon_New> Top_ItemIcon;       // shows how many complete triples there are

private:
    int Triples() const { return Staged.Count() / Triple; }
    int FirstShown() const; // the place of the stone that the first icon shows
    int Left(const ItemLiveData_New& stone) const;
    bool AddMaterial(const Item& stone);
    static List<uint64_t> TriplesOf(int rank); // the stones of that rank, as many as make whole triples and have room
    void Show();
    void SetButtonImage();

    // The last request. Its stones are removed when the answer comes, even if the panel has closed meanwhile.
    struct Joining {
        bool NetworkReady = false;        // it was sent, and its answer hasn't come yet
        Dictionary<uint64_t, int> Stones; // how many stones of each stack were sent
        int OnStack = 0;                  // how many of these stones lie on Staged, at its beginning
    };
    Joining joining;
    bool IsJoining() const { return joining.NetworkReady; } // then the stack doesn't change
};
