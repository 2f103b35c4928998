// The first stage: a card for each class other than the present one. The player chooses one of them.
#pragma once

#include "ui/character/jobchange/JobChangeCon.h"
#include "ui/framework/ListItem.h"

class Image;
class JobChangeCon_JobSelect;
class RectTransform;
class Skeleton;
enum class PCJob : int32_t;

class ListItem_JobChange_JobSelect : public ListItem {
public:
    // A class, its English name, and the places of its two figures. Usually only the woman is mirrored.
    struct JobPositionData {
        PCJob job;
        const char* englishName;
        bool maleFront = false, maleFlip = false, femaleFlip = true;
    };
    void Init(const Ref<UICon_JobChange>& window, const Ref<JobChangeCon_JobSelect>& stage,
              const JobPositionData& positionData, int index);
    enum class Look { Usual, Picked, Faded }; // Faded: another card is chosen
    void SetState(Look look);
    void OnClick();

    Ref<Image> Image_Bg, Image_Job;
    Ref<Image> Image_Blur; // covers the card while another one is chosen
    Ref<RectTransform> MaleSpineCon, FemaleSpineCon;
    Ref<SceneObject> Button_NextStage;
    Ref<Text> _Text_Job_En, _TextMesh_Job, _TextMesh_Explan;
    Ref<Skeleton> maleSpine, femaleSpine; // null until they are loaded
    Ref<JobChangeCon_JobSelect> owner;
    int selectIdx = -1; // the place of this card

private:
    void ShowPicture(PCJob job);
    bool HasFiguresOf(PCJob job) const; // true also while they are loading
    void PlaceFigures(const JobPositionData& stand);
    void ShowClass(const JobPositionData& shown);
    void LoadFigures(UICon_JobChange& window, PCJob job);
    Routine SpineInstantiate(std::string spineName, Ref<SceneObject> parent, bool male);

    std::optional<PCJob> lastJob; // the class whose figures the card has
    RunningRoutine loadingMale, loadingFemale;
};

class JobChangeCon_JobSelect : public JobChangeCon {
public:
    void Init(const Ref<UICon_JobChange>& newOwner) override;
    void Open() override;
    void OnFinalConfirm() override {}
    void ModifyPacket(CP_CHANGE_JOB&) override {}
    void OnClick(int index); // index: the card; a second press cancels the choice
    void OnNextStage();

    List<Ref<ListItem_JobChange_JobSelect>> ListItems_JobSelect;
    List<PCJob> jobList;
    static constexpr int Nothing = -1;
    int selectIdx = Nothing; // the chosen card

private:
    void Choose(int index);
};
