// Ask whether an item shall go into a collection for good. The books of collections use them for the item of a row:
//
//     DetailButton_CheckSuJib ask(answer);
//     ask.Custum_LiveData = item;
//     ask.Click_Custum();
#pragma once

#include "ui/items/detail/DetailButton_Base.h"

class DetailButton_Collect {
public:
    void Click_Custum();

    std::shared_ptr<ItemLiveData_New> Custum_LiveData;

protected:
    DetailButton_Collect(UICon_Item_Detail_Confirm answer, const char* title, const char* question)
        : _delegate_Confirm(std::move(answer)), title(title), question(question) {}

private:
    UICon_Item_Detail_Confirm _delegate_Confirm;
    const char *title, *question;
};

class DetailButton_CheckSuJib : public DetailButton_Collect { // into a set of the collection
public:
    explicit DetailButton_CheckSuJib(UICon_Item_Detail_Confirm answer)
        : DetailButton_Collect(std::move(answer), "UI.UICon.Item.Detail.Collect", "UI.UICon.Item.Detail.Collect.Warn") {
    }
};
class DetailButton_CheckCollect : public DetailButton_Collect { // into the item book
public:
    explicit DetailButton_CheckCollect(UICon_Item_Detail_Confirm answer)
        : DetailButton_Collect(std::move(answer), "UI.UICon.Item.Detail.Dogam", "UI.UICon.Item.Detail.Dogam.Warn") {}
};
