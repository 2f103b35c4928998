// A draft of the creation of characters with the figures of the field: the chosen class runs on a stage, beside its
// sign, name and description. No server is needed.
#pragma once

#include "protocol/enums/GameState.h"
#include "protocol/enums/Login.h"
#include "tools/stage/ToolStage.h"

class Image;
class InputField;
class ModelSocket;
class Text;

class Test3DMakeButton : public Component {
public:
    void Init(SelectedJob job, bool bSelect);
    void OnSelectButton(bool bSelect);
    void ClickJob();

    List<Ref<Image>> images;        // both show the sign of the class
    List<Ref<SceneObject>> Objects; // the first is shown while the class isn't chosen, the second while it is
    Ref<Text> Text_Name;
    SelectedJob myType = SelectedJob::SWORDMAN;

    Test3DMakeButton() : Component(Steps::None) {}
};

class TestD3Make : public ToolStage {
public:
    void Open();
    void SelectJob(int job);
    void SelectJob_Open(int job); // doesn't change the look of the button that was chosen before
    void SelectGender(PCSex gender);
    void CreateChar(); // creates nothing: it only empties the field for the name
    void SetInfo();
    void CharAbliltySet(::SelectedJob job);

    List<Ref<Test3DMakeButton>> SelectJobButton; // one for each class, from 1
    ::SelectedJob SelectedJob = ::SelectedJob::SWORDMAN;
    PCSex Gender = PCSex::Man;
    Ref<Image> Button_Gender_Man, Button_Gender_Woman, Image_Job, Image_JobMaterial;
    Ref<Text> Text_Job, Text_Man, Text_Woman, Text_CharAblilty_Detail;
    Ref<InputField> InputBg;
    Ref<ModelSocket> _CharacterModelSocket;

protected:
    void Created() override;
    void Started() override { Open(); }
};
