// The stages for tablets, guardians and transforms. Each of them turns into its counterpart for the new class. What
// they override is declared in JobChangeCon (costs and request) and in JobChangeCon_ListsOf (rows).
#pragma once

#include "art/RankLooks.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "protocol/enums/Items.h"
#include "ui/character/jobchange/JobChangeCon_Lists.h"
#include "ui/character/jobchange/ListItem_JobChange_Held.h"

class ListItem_Mapae;
class Spirits;
struct Spirit;
class SpiritRow;

struct HeldJobChangeData : JobChangeChoice {
    int Index = 0, ChangeIndex = 0; // the number before and after the change
    int Count = 0;
    int Step = 0;    // the level of a tablet; for others the step of their awakening
    int Percent = 0; // the bonus that a tablet has got by growing
    int Grade = 0;
    const _TextData_ChangeJob* changeJobInfo = nullptr;
};

// The sub tabs stand for the grades: first one for all of them, then the grades from the best to the lowest, then the
// grade from the shop.
template <typename SummaryRow>
class JobChangeCon_Held : public JobChangeCon_ListsOf<HeldJobChangeData, ListItem_JobChange_Held, SummaryRow> {
protected:
    using Base = JobChangeCon_ListsOf<HeldJobChangeData, ListItem_JobChange_Held, SummaryRow>;
    using Base::owner;

    // The names of the tabs: `all` and `shop` are text keys; `grade` is the beginning of the keys for the grades.
    void MakeGrades(const std::string& all, const std::string& grade, const std::string& shop, int gradeOfShop) {
        List<int> grades{AllGrades};
        grades.AddRange(ranksFromBest);
        grades.Add(gradeOfShop);
        this->MakeSubtabs({{"UI.BASIC.GRADE", grades}}, [&](int shown) {
            if (shown == AllGrades) return Words(all);
            if (shown == gradeOfShop) return Words(shop);
            return Words(grade + EnumName(enum_ItemRank_Harvolen{shown}));
        });
    }
    bool IsIn(const HeldJobChangeData& choice, int subtab) const override {
        const int shown = this->subtabKeys[subtab];
        return shown == AllGrades || choice.Grade == shown;
    }
    void ShowRow(ListItem_JobChange_Held& row, const std::shared_ptr<HeldJobChangeData>& choice,
                 bool isCurTab) override {
        row.Init(this, choice, isCurTab);
    }
    void AddCosts() override {
        for (const auto& choice : this->Chosen()) this->AddCost(*choice->changeJobInfo);
    }

    // Writes the choices into the request. Those for which it has no room aren't changed.
    template <int Room>
    void Write(WireArray<stChangeContent, Room>& list) const {
        int place = 0;
        for (const auto& choice : this->Chosen())
            if (list.Has(place)) list[place++] = {choice->Index, choice->ChangeIndex};
    }

private:
    static constexpr int AllGrades = -1; // in place of a grade
};

class JobChangeCon_Mapae : public JobChangeCon_Held<ListItem_Mapae> {
public:
    void Init(const Ref<UICon_JobChange>& newOwner) override;
    void ModifyPacket(CP_CHANGE_JOB& packet) override { Write(packet._stMapaeList); }

protected:
    void ShowInSummary(ListItem_Mapae& row, const HeldJobChangeData& choice, bool isChanged) override;
    void AddCosts() override; // each copy of a tablet costs extra
};

// Guardians and transforms
class JobChangeCon_Spirit : public JobChangeCon_Held<SpiritRow> {
protected:
    virtual const Spirits& All() const = 0;
    void FindChoices(const Dictionary<int, _TextData_ChangeJob*>& rows);
    void ShowInSummary(SpiritRow& row, const HeldJobChangeData& choice, bool isChanged) override;
    virtual bool IsOfOldClass(const Spirit& spirit) const; // false if the new class can use it, too
};
class JobChangeCon_Sinsu : public JobChangeCon_Spirit {
public:
    void Init(const Ref<UICon_JobChange>& newOwner) override;
    void ModifyPacket(CP_CHANGE_JOB& packet) override { Write(packet._stSinsuList); }

protected:
    const Spirits& All() const override;
};
class JobChangeCon_Transform : public JobChangeCon_Spirit {
public:
    void Init(const Ref<UICon_JobChange>& newOwner) override;
    void ModifyPacket(CP_CHANGE_JOB& packet) override { Write(packet._stAvatarList); }

protected:
    const Spirits& All() const override;
    bool IsOfOldClass(const Spirit& spirit) const override;
};
