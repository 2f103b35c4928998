// The creation of characters with figures of the field: the chosen class runs on a stage of its own, beside its sign,
// name and description. Nothing is asked of a server.
#pragma once

#include "tools/stage/ToolStage.h"

class Image;
class InputField;
class ModelSocket;
class Text;
enum class SelectedJob : int32_t;

class Test3DMakeButton : public Component {
public:
    void Init(SelectedJob job, bool bSelect);
    void OnSelectButton(bool bSelect);
    void ClickJob();

    List<Ref<Image>> images;        // both show the class's sign
    List<Ref<SceneObject>> Objects; // not chosen, chosen
    Ref<Text> Text_Name;
    SelectedJob myType{1};

    Test3DMakeButton() : Component(Steps::None) {}
};

class TestD3Make : public ToolStage {
public:
    void Open();
    void SelectJob(int job);
    void SelectJob_Open(int job); // leaves the button before as it is
    void SelectGender(int gender);
    void ShowWhetherNamed();
    void CreateChar(); // only empties the name
    void SetInfo();
    void CharAbliltySet(::SelectedJob job);

    List<Ref<Test3DMakeButton>> SelectJobButton; // by class, from 1
    ::SelectedJob SelectedJob{1};
    int Gender = 0; // a PCSex
    Ref<Image> Button_Gender_Man, Button_Gender_Woman, Button_Create, Image_Job, Image_JobMaterial;
    Ref<Text> Text_Job, Text_Man, Text_Woman, Text_CharAblilty_Detail;
    Ref<InputField> InputBg;
    Ref<ModelSocket> _CharacterModelSocket;

protected:
    void Created() override;
    void Started() override { Open(); }
};
