// An entry of a book in a stage that trades them: at the left what is registered, in the middle what is taken for it,
// in the picker what it could be, and both in the last stage.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class ItemIcon_New;
class JobChangeCon_Trades;
class ListItem_Book_EachItem;
class Text;
class UICon_Confirm_JobChange_Trade;
struct TradeData;

class ListItem_JobChange_Trade : public ListItem {
public:
    using Trade = std::shared_ptr<TradeData>;

    // The other trade is one that takes what this one needs; none when it is free.
    void Init(const Ref<JobChangeCon_Trades>& stage, const Trade& shown, const Trade& other, bool isCurTab);
    void InitBySelect(const Ref<UICon_Confirm_JobChange_Trade>& picker, int index, int place, const Trade& other);
    void InitByFinal(int index);
    // For developers, who see the number, too, and draw the icons themselves.
    using IconSetter = std::function<void(const Ref<ItemIcon_New>& icon, int item)>;
    void InitByDebug(int index, const IconSetter& itemIconSetter);
    void SelectObjActive(bool active);

    void ClickListItem() override;
    void OnClickCheck();
    void OnClickChange();
    void OnClickSelect();

    Ref<SceneObject> Obj_CheckMark, Obj_Select;
    Ref<SceneObject> Obj_Change; // opens the picker
    Ref<SceneObject> Obj_Filter; // covers what is taken
    Ref<JobChangeCon_Trades> owner;
    Ref<UICon_Confirm_JobChange_Trade> selectOwner;
    Trade trade, conflicted;
    int selectIdx = -1; // its place in the picker

protected:
    virtual void Show(int index, const IconSetter& ownSetter = nullptr) = 0;
    // The keys of its own texts.
    struct Keys {
        const char *To, *ToOfPicker, *NoneLeft, *Taken;
    };
    virtual const Keys& OwnKeys() const = 0;
    std::string FormerName(int index) const; // with an arrow; empty unless it was changed into this entry

private:
    struct Marks {
        bool IsChecked = false, CanChange = false, IsInOpenTab = false;
    };
    void ShowMarks(const Marks& marks);
    void TellConflict(const char* toKey, const char* whyKey) const;
};

// Of the item book.
class ListItem_JobChange_ItemDogam : public ListItem_JobChange_Trade {
public:
    Ref<ItemIcon_New> itemIcon_New;
    List<Ref<SceneObject>> Image_GradeBg; // by rank, from 1
    Ref<Text> Text_Name, Text_StatDesc;

protected:
    void Show(int index, const IconSetter& ownSetter) override;
    const Keys& OwnKeys() const override;
};

// A set of the collections.
class ListItem_JobChange_ItemSujib : public ListItem_JobChange_Trade {
public:
    Ref<Text> Text_Title;
    List<Ref<::ListItem_Book_EachItem>> ListItem_Book_EachItem;

protected:
    void Show(int index, const IconSetter& ownSetter) override;
    const Keys& OwnKeys() const override;
};
