// The requests of a region, in the window of quests.
#pragma once

#include "ui/quests/RequestBoard.h"

class RegionQuestCon : public Component, public RequestBoard {
public:
    void Open();
    void RequestData(); // asks the server for the requests of all regions
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type);
    void ClickListItem(const Ref<ListItem_Request>& listItem);
    void Update_Badge() override;

    void ClickRemainButton() { ClickReflesh(); } // the layout uses this name

    RegionQuestCon() : Component(Steps::None) {}

protected:
    int OwnRank() const override; // the player's level
    const Dictionary<int, int>& NeededRanks() const override;
    enum_TextColor TabColor() const override;
    void Choose(const Ref<ListItem_Request>& row) override;
    void PaintSelection(const Ref<ListItem>& row) override;
    std::string GoalOf(const _TextData_Request& request) const override;
};
