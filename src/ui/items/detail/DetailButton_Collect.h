// Ask whether an item shall go into a collection for good. Books of collections use them without a panel, for the item
// of a row:
//
//     DetailButton_CheckSuJib ask(nullptr, answer);
//     ask.Custum_LiveData = item;
//     ask.Click_Custum();
#pragma once

#include "ui/items/detail/DetailButtons.h"

class DetailButton_Collect : public NamedDetailButton {
public:
    void Click() override;
    void Click_Custum(); // for Custum_LiveData, whatever the button says
    bool IsObjectActive() override { return Carried() != nullptr; }

    UICon_Item_Detail_Confirm _delegate_Confirm;
    std::shared_ptr<ItemLiveData_New> Custum_LiveData;

protected:
    DetailButton_Collect(const Ref<ItemDetailCon_Base>& panel, UICon_Item_Detail_Confirm answer, const char* name,
                         const char* question)
        : NamedDetailButton(panel, name), _delegate_Confirm(std::move(answer)), title(name), question(question) {}

private:
    void Ask(const std::shared_ptr<ItemLiveData_New>& item) const;

    const char *title, *question;
};

class DetailButton_CheckSuJib : public DetailButton_Collect { // into the item book
public:
    DetailButton_CheckSuJib(const Ref<ItemDetailCon_Base>& panel, UICon_Item_Detail_Confirm answer)
        : DetailButton_Collect(panel, std::move(answer), "UI.UICon.Item.Detail.Collect",
                               "UI.UICon.Item.Detail.Collect.Warn") {}
};
class DetailButton_CheckCollect : public DetailButton_Collect { // into a set of the collection
public:
    DetailButton_CheckCollect(const Ref<ItemDetailCon_Base>& panel, UICon_Item_Detail_Confirm answer)
        : DetailButton_Collect(panel, std::move(answer), "UI.UICon.Item.Detail.Dogam",
                               "UI.UICon.Item.Detail.Dogam.Warn") {}
};
