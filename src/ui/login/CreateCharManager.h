// The panel where the player creates a character. He chooses class, sex and name, and sees the character in large.
#pragma once

#include "engine/Containers.h"
#include "engine/ui/PointerHandlers.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/Login.h"
#include "ui/login/CharacterPanel.h"

class Image;
class InputField;
class Skeleton;
class Text;

class CreateCharSelectChar : public Component {
public:
    void Init(::SelectedJob myType); // shows that class as not chosen
    void OnSelectButton(bool bSelect);
    void ClickJob();

    List<Ref<Image>> images;        // both show the sign of the class
    List<Ref<SceneObject>> Objects; // shown while the class isn't chosen, and while it is
    Ref<Text> _TextMesh_Job, _Text_Job_En;

    CreateCharSelectChar() : Component(Steps::None) {}

private:
    ::SelectedJob job = ::SelectedJob::SWORDMAN;
};

class CreateCharManager : public CharacterPanel, public PointerClickHandler {
public:
    void Open();
    void SelectJob(int job);
    void SelectJob_Open(int job); // the same without a sound, and without a look at the class before
    void SelectGender(PCSex gender);
    bool _bSpineLoad() const; // the character is being loaded; until it is there, class and sex can't be changed
    void SetInfo();           // shows the character as chosen so far
    // Changes to that animation, which then goes on and on, after fTime seconds.
    Routine SpineAnimChangeCo(Ref<Skeleton> skeleton, float fTime, std::string strAnim);
    void CreateChar(); // asks the server for the character, unless its name can't be used
    // The server's answer. result: a CreationAnswer, or the number of another error; charUnique: the new character
    void CreateResult(int result, uint32_t charUnique);
    void Move_Rounge(bool bConfirm); // true opens the players' café on the web
    void Back();
    void Close() override { Back(); }
    void FadeInOut();                                   // removes the cover from the screen
    void OnPointerClick(PointerData& pointer) override; // writes what was pressed into the log

    ::SelectedJob SelectedJob = ::SelectedJob::SWORDMAN;
    PCSex Gender = PCSex::Man;
    int _iSelectPcID = 0; // the character that is shown: a row of the character table

    List<Ref<CreateCharSelectChar>> SelectJobButton; // one for each class, in the order of SelectedJob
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
    void ShowGender(PCSex gender);
    RunningRoutine _SpineAnimChangeCo;
};
