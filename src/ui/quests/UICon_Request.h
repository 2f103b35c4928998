// The window of requests.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/quests/RequestBoard.h"

class UICon_Request : public UICon, public RequestBoard {
public:
    void Open() override;
    void Close() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;

protected:
    // The rank of the player's title. A region that is above it still opens when the server offers requests there.
    int OwnRank() const override;
    const Dictionary<int, int>& NeededRanks() const override;
    enum_TextColor TabColor() const override;
    void Choose(const Ref<ListItem_Request>& row) override;
    void PaintSelection(const Ref<ListItem>& row) override;
};
