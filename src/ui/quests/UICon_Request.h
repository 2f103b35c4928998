// The window of requests.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/quests/RequestBoard.h"

class UICon_Request : public UICon, public RequestBoard {
public:
    void Open() override;
    void Close() override;
    using RequestBoard::ClickMainTab;
    void ClickMainTab(int i32arr) { ClickMainTabForRequest(i32arr); }
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;

    Ref<Text> _Text_Reflash_Cost;
    Ref<Image> _Image_Reflash_Cost;

protected:
    int OwnRank() const override; // the title's
    enum_TextColor TabColor() const override;
    void Choose(const Ref<ListItem_Request>& row) override;
    void PaintRow(ListItem_Request& row, const _TextData_Request& request) override;
    void PaintSelection(const Ref<ListItem>& row) override;
    void ShowRefreshPrice(bool canRefresh, enum_CostType currency, int price) override;
};
