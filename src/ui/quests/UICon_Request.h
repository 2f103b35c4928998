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
    int OwnRank() const override; // the rank of the player's title
    enum_TextColor TabColor() const override;
    void Choose(const Ref<ListItem_Request>& row) override;
    void PaintSelection(const Ref<ListItem>& row) override;
};
