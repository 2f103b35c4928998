// The stage for skills. Skills of the old class turn into books of the new class. The training of a skill can be turned
// back into experience.
#pragma once

#include "ui/character/jobchange/JobChangeCon.h"
#include "ui/framework/ListItem.h"

class Image;
class JobChangeCon_Skill;
class _TextData_ItemInfo_New;
class _TextData_SKillInfo_New;
class _TextData_SkillproficiencyInfo;
struct SkillData;

// A skill that turns into an item. The player only decides about skills that all classes can use; the others always
// change.
struct SkillChangeData {
    const _TextData_SKillInfo_New* skillInfo = nullptr;
    const _TextData_ItemInfo_New* itemInfo = nullptr;
    const _TextData_ChangeJob* changeJobInfo = nullptr;
    bool isChecked = false;

    bool IsCheckable() const;
    bool IsChanged() const { return isChecked || !IsCheckable(); }
};
// The training of a skill.
struct SkillPracticeData {
    std::shared_ptr<SkillData> skillData;
    const _TextData_SKillInfo_New* skillInfo = nullptr;
    const _TextData_SkillproficiencyInfo* skillProfInfo = nullptr;
    const _TextData_ChangeJob* changeJobInfo = nullptr;
    bool isChecked = false;

    bool IsCheckable() const;
    int GetTotalExp() const; // the experience for all its steps together
};

class ListItem_JobChange_SkillChange : public ListItem {
public:
    using Data = std::shared_ptr<SkillChangeData>;
    void Init(const Ref<JobChangeCon_Skill>& stage, const Data& shown);
    void FinalConfirmInit(const SkillChangeData& data);
    void OnClickCheckMark();

    Ref<SceneObject> CheckBackground, CheckMark;
    Ref<SceneObject> Always; // says that the skill changes in any case
    Ref<Image> Image_Skill;
    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_Skill, Text_Item;
    Ref<JobChangeCon_Skill> owner;
    Data skillChangeData;

private:
    void Init(const SkillChangeData& data);
};

class ListItem_JobChange_SkillPractice : public ListItem {
public:
    using Data = std::shared_ptr<SkillPracticeData>;
    void Init(const Ref<JobChangeCon_Skill>& stage, const Data& shown);
    void FinalConfirmInit(const SkillPracticeData& data);
    void OnClickCheckMark();

    Ref<SceneObject> Obj_CheckMark, Obj_CheckMarkBg;
    Ref<SceneObject> Obj_Blur; // covers skills without training
    Ref<Image> Image_Skill;
    Ref<Text> Text_SkillName, Text_SkillTotalExp;
    Ref<JobChangeCon_Skill> owner;
    Data skillPracticeData;

private:
    void Init(const SkillPracticeData& data);
};

class JobChangeCon_Skill : public JobChangeCon {
public:
    void Init(const Ref<UICon_JobChange>& newOwner) override;
    void Open() override;
    void OnFinalConfirm() override;
    void ModifyPacket(CP_CHANGE_JOB& packet) override;
    void RefreshUI();

    List<Ref<ListItem_JobChange_SkillChange>> ListItems_SkillChange, Final_ListItems_SkillChange;
    List<Ref<ListItem_JobChange_SkillPractice>> ListItems_SkillPractice, Final_ListItems_SkillPractice;
    Ref<SceneObject> ChangeNonList, PracticeNonList;
    Ref<Text> Text_TotalExp, Final_Text_TotalExp;
    List<std::shared_ptr<SkillChangeData>> skillChangeDatas;
    List<std::shared_ptr<SkillPracticeData>> skillPracticeDatas;
    int totalExp = -1; // the experience for all chosen skills

protected:
    void AddCosts() override;

private:
    void FindChanges();
    void FindPractices();
};
