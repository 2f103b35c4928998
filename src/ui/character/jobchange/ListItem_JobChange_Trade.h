// An entry of the item book or a set of a collection. A stage lists registered entries on the left and what they are
// traded for in the middle; a window offers what they can be traded for; and the last stage shows them once more.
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

    // other: the trade that has already taken what this one needs; null if it is free.
    void Init(const Ref<JobChangeCon_Trades>& stage, const Trade& shown, const Trade& other, bool isCurTab);
    void InitBySelect(const Ref<UICon_Confirm_JobChange_Trade>& picker, int index, int place, const Trade& other);
    void InitByFinal(int index);
    // For a developers' tool, which also shows the number of the entry and fills the icons itself.
    using IconSetter = std::function<void(const Ref<ItemIcon_New>& icon, int item)>;
    void InitByDebug(int index, const IconSetter& itemIconSetter);
    void SelectObjActive(bool active);

    void ClickListItem() override;
    void OnClickCheck();
    void OnClickChange();
    void OnClickSelect();

    Ref<SceneObject> Obj_Select;
    Ref<SceneObject> Obj_Change; // opens the choice of what it is traded for
    Ref<SceneObject> Obj_Filter; // covers an entry that another trade has taken
    Trade conflicted;            // as `other` above
    // --- In the lists of a stage, which Init fills: the trade that the row stands for
    Ref<JobChangeCon_Trades> owner;
    Trade trade;
    // --- In the window for choosing, which InitBySelect fills: the row's place there
    Ref<UICon_Confirm_JobChange_Trade> selectOwner;
    int selectIdx = -1;

protected:
    virtual void Show(int index) = 0;
    virtual std::string NameOf(int index) const = 0; // in one line
    // The key of the text that others have taken all that this entry could become.
    virtual const char* NoneLeft() const = 0;
    // What was traded for the shown entry, with an arrow after it; empty if nothing was.
    std::string FormerName() const;
    // --- What is different in the developers' tool
    bool IsForDevelopers() const { return ownSetter != nullptr; }
    void SetIcon(const Ref<ItemIcon_New>& icon, int item, int upOrCnt = 0) const;
    std::string NumberBefore(int index, const char* gap) const; // empty for players

private:
    struct Marks {
        bool CanChange = false, IsInOpenTab = false;
    };
    void ShowMarks(const Marks& marks);
    void TellConflict(const char* whyKey) const;

    std::function<void()> pressed; // what a press does there; null: nothing
    IconSetter ownSetter;          // that of the developers' tool; null for players
};

// An entry of the item book.
class ListItem_JobChange_ItemDogam : public ListItem_JobChange_Trade {
public:
    // Breaks the text into two lines if it's too wide for the label.
    static void SetTwoLineText(const std::string& inputText, const Ref<Text>& label);

    Ref<ItemIcon_New> itemIcon_New;
    List<Ref<SceneObject>> Image_GradeBg; // one for each rank, from 1
    Ref<Text> Text_Name, Text_StatDesc;

protected:
    void Show(int index) override;
    std::string NameOf(int index) const override;
    const char* NoneLeft() const override;
};

// A set of the collections.
class ListItem_JobChange_ItemSujib : public ListItem_JobChange_Trade {
public:
    Ref<Text> Text_Title;
    List<Ref<::ListItem_Book_EachItem>> ListItem_Book_EachItem;

protected:
    void Show(int index) override;
    std::string NameOf(int index) const override;
    const char* NoneLeft() const override;
};
