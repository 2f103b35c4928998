// Makes a character: job, sex and name, with the character to be in large.
#pragma once

#include "engine/Containers.h"
#include "ui/login/CharacterPanel.h"

class Image;
class InputField;
class Skeleton;
class Text;

class CreateCharSelectChar : public Component {
public:
    void Init(::SelectedJob myType); // not chosen yet
    void OnSelectButton(bool bSelect);
    void ClickJob();

    List<Ref<Image>> images;        // both show the job's sign
    List<Ref<SceneObject>> Objects; // not chosen, chosen
    Ref<Text> _TextMesh_Job, _Text_Job_En;

    CreateCharSelectChar() : Component(Steps::None) {}

private:
    ::SelectedJob job{1};
};

class CreateCharManager : public CharacterPanel {
public:
    void Open();
    void SelectJob(int job);
    void SelectGender(int gender); // a PCSex
    void SetInfo();                // shows the character as chosen so far
    Routine SpineAnimChangeCo(Ref<Skeleton> skeleton, float fTime, std::string strAnim);
    void CreateChar();
    void CreateResult(int result, uint32_t charUnique);
    void Move_Rounge(bool bConfirm); // true opens the players' café on the web
    void Back();
    void Close() override { Back(); }
    void FadeInOut(); // takes the cover off the screen

    ::SelectedJob SelectedJob{1};
    int Gender = 0, Partisan = 0;
    int _iSelectPcID = 0;     // the character that is shown: a row of the character table
    bool _bSpineLoad = false; // it is being loaded; job and sex stay until then

    List<Ref<CreateCharSelectChar>> SelectJobButton; // by job, from 1
    Ref<Image> Button_Gender_Man, Button_Gender_Woman, Image_Job, _CreateButton;
    Ref<Text> Text_Man, Text_Woman, _TextMesh_Job, _Text_Job_En, _TextMesh_Explan;
    Ref<InputField> InputBg;
    Ref<SceneObject> _ExplanCon;
    Ref<Skeleton> _InkGraphic;

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;
    Entering WhoEnters() const override;

private:
    RunningRoutine _SpineAnimChangeCo;
};
