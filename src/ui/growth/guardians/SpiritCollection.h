// Collections of guardians and of transforms. Whoever has all members of a collection gets its stats.
#pragma once

#include "ui/framework/UICon.h"

class Contol_Suho_Collect;
class Control_Suho_Collect_New;
class InfinitScroll;
class SpiritInfo;
class SpiritSets;
class SpiritWindow;
class Spirits;
class Text;

// Which sets the book of guardians lists.
enum class SuhoBookListType : int32_t { All = 0, Achieved = 1, NotAchieved = 2 };

// Whether the player's choice `type` lists a collection that is complete, or incomplete.
bool IsInBook(SuhoBookListType type, bool isComplete);

class SpiritCollection : public UICon {
public:
    void Open() override;
    void OpenSound() override {}
    virtual void SetList(); // lists the collections of the grade that is chosen in the window
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListType(int type); // lists all collections, only the complete ones, or only the others
    void ClickAllability();       // shows what all complete collections give together

    List<Ref<SceneObject>> Check_ListType;
    List<Ref<Text>> Text_ListType;
    Ref<Text> Text_Stat; // the stats of all complete collections
    Ref<Text> Text_Sets; // which collections these are, and what each of them gives
    Ref<::InfinitScroll> InfinitScroll;
    Ref<SceneObject> Obj_NoneList;

protected:
    explicit SpiritCollection(const Spirits& all);
    SpiritInfo& Grades() const; // the panel whose tabs choose the grade
    virtual const SpiritSets& Sets() const = 0;
    virtual std::string Title() const = 0; // the title for what all of them give

private:
    Dictionary<int, int> Sum() const;
    void SetStats();

    const Spirits& all;
    SuhoBookListType _SuhoBookListType{};
    List<int> list_SujibID; // the collections, in the order of the list
};

class Control_SuhoSujib : public SpiritCollection {
public:
    Control_SuhoSujib();
    void Open() override;
    void SetList() override;
    void Update_Index(int i32AttainIndex); // fills the rows of this collection anew
    // --- The panels for steps and progress by grade, which lie over the list
    void ClickGrades();
    void ClickProgress();
    void CloseSteps();

    Ref<::Contol_Suho_Collect> Contol_Suho_Collect;
    Ref<::Control_Suho_Collect_New> Control_Suho_Collect_New;

protected:
    const SpiritSets& Sets() const override;
    std::string Title() const override;
};

class Control_TransformSujib : public SpiritCollection {
public:
    Control_TransformSujib();

protected:
    const SpiritSets& Sets() const override;
    std::string Title() const override;
};
