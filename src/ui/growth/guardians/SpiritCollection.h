// Collections of guardians and of transforms, which give stats to who holds all of one.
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
enum class SuhoBookListType : int32_t;

bool IsInBook(SuhoBookListType type, bool isComplete); // whether that choice lists one that is complete, or isn't

class SpiritCollection : public UICon {
public:
    void Open() override;
    void OpenSound() override {}
    virtual void SetList(); // those of the grade that the window shows
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListType(int type); // all, or those that are complete or not
    void ClickAllability();       // what all together give

    List<Ref<SceneObject>> Check_ListType;
    List<Ref<Text>> Text_ListType;
    Ref<Text> Text_Stat; // what the complete ones give
    Ref<::InfinitScroll> InfinitScroll;
    Ref<SceneObject> Obj_NoneList;

protected:
    explicit SpiritCollection(const Spirits& all);
    virtual const SpiritSets& Sets() const = 0;
    virtual std::string Title() const = 0; // of what all give

private:
    Dictionary<int, int> Sum() const;
    void SetStats();

    const Spirits& all;
    SuhoBookListType _SuhoBookListType{};
    List<int> list_SujibID; // as listed
};

class Control_SuhoSujib : public SpiritCollection {
public:
    Control_SuhoSujib();
    void Open() override;
    void SetList() override;
    // --- The steps by grade lie over the list
    void ClickGrades();
    void ClickProgress();
    bool CloseSteps(); // false when none are shown

    Ref<::Contol_Suho_Collect> Contol_Suho_Collect;
    Ref<::Control_Suho_Collect_New> Control_Suho_Collect_New;

protected:
    const SpiritSets& Sets() const override;
    std::string Title() const override;

private:
    SpiritInfo& Grades() const; // whose tabs choose one
};

class Control_TransformSujib : public SpiritCollection {
public:
    Control_TransformSujib();

protected:
    const SpiritSets& Sets() const override;
    std::string Title() const override;
};
