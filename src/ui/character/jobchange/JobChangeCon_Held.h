// The stages for tablets, guardians and transforms: what the player holds turns into its like for the new class.
#pragma once

#include "protocol/Growth.h"
#include "ui/character/jobchange/JobChangeCon_Lists.h"
#include "ui/character/jobchange/ListItem_JobChange_Held.h"

class ListItem_Mapae;
class Spirits;
struct Spirit;
class SpiritRow;

struct HeldJobChangeData : JobChangeChoice {
    int Index = 0, ChangeIndex = 0; // before and after the change
    int Count = 0;
    int Step = 0;    // the level of a tablet, or the awakening
    int Percent = 0; // what growing has added to a tablet
    int Grade = 0;
    const _TextData_ChangeJob* changeJobInfo = nullptr;
};

// The sub tabs are the grades: all, then from the best to the lowest, then those of the shop.
template <typename SummaryRow>
class JobChangeCon_Held : public JobChangeCon_ListsOf<HeldJobChangeData, ListItem_JobChange_Held, SummaryRow> {
protected:
    using Base = JobChangeCon_ListsOf<HeldJobChangeData, ListItem_JobChange_Held, SummaryRow>;
    using Base::owner;

    // `all` and `shop` are whole keys; the names of the grades follow on `grade`.
    void MakeGrades(const std::string& all, const std::string& grade, const std::string& shop, int gradeOfShop) {
        static constexpr std::array names{"Legend", "Hero", "Rare", "Uncommon", "Common", "Normal"};
        shopGrade = gradeOfShop;
        this->MakeSubtabs({{"", {All, 1, 2, 3, 4, 5, 6, OfShop}}}, [&](int tab) {
            return GameMain::GetTranslationFile(tab == All      ? all
                                                : tab == OfShop ? shop
                                                                : grade + names[static_cast<size_t>(tab - 1)]);
        });
    }
    bool IsIn(const HeldJobChangeData& choice, int subtab) const override {
        return subtab == All || choice.Grade == GradeOn(subtab);
    }
    void ShowRow(ListItem_JobChange_Held& row, const std::shared_ptr<HeldJobChangeData>& choice,
                 bool isCurTab) override {
        row.Init(this, choice, isCurTab);
    }
    void AddCosts() override {
        for (const auto& choice : this->Chosen()) this->AddCost(*choice->changeJobInfo);
    }

    // Some option serves the old class and not the new one.
    bool IsChangableMyOption(const List<int>& options) const;
    bool Changes(int index, const _TextData_ChangeJob& row) const; // else it would cost something for nothing
    // What doesn't fit into the request stays as it is.
    template <int Room>
    void Write(WireArray<stChangeContent, Room>& list) const {
        int place = 0;
        for (const auto& choice : this->Chosen())
            if (list.Has(place)) list[place++] = {choice->Index, choice->ChangeIndex};
    }

private:
    static constexpr int All = 0, OfShop = 7; // sub tabs
    int GradeOn(int subtab) const {           // 6, the best, on the first tab behind all, down to 1
        return subtab == OfShop ? shopGrade : OfShop - subtab;
    }
    int shopGrade = 0;
};

class JobChangeCon_Mapae : public JobChangeCon_Held<ListItem_Mapae> {
public:
    void Init(const Ref<UICon_JobChange>& newOwner) override;
    void ModifyPacket(CP_CHANGE_JOB& packet) override { Write(packet._stMapaeList); }

protected:
    void ShowInSummary(ListItem_Mapae& row, const HeldJobChangeData& choice, bool isChanged) override;
    void AddCosts() override; // for each of its copies
};

// Guardians and transforms
class JobChangeCon_Spirit : public JobChangeCon_Held<SpiritRow> {
protected:
    void FindChoices(const Spirits& all, const Dictionary<int, _TextData_ChangeJob*>& rows);
    void ShowInSummary(SpiritRow& row, const HeldJobChangeData& choice, bool isChanged) override;
    virtual bool IsHeld(int index) const = 0;
    virtual bool IsOfOldClass(const Spirit& spirit) const; // so that the new one has no use for it
};
class JobChangeCon_Sinsu : public JobChangeCon_Spirit {
public:
    void Init(const Ref<UICon_JobChange>& newOwner) override;
    void ModifyPacket(CP_CHANGE_JOB& packet) override { Write(packet._stSinsuList); }

protected:
    bool IsHeld(int index) const override;
};
class JobChangeCon_Transform : public JobChangeCon_Spirit {
public:
    void Init(const Ref<UICon_JobChange>& newOwner) override;
    void ModifyPacket(CP_CHANGE_JOB& packet) override { Write(packet._stAvatarList); }

protected:
    bool IsHeld(int index) const override;
    bool IsOfOldClass(const Spirit& spirit) const override;
};
