// Founds a clan: its name, its introduction, how to join it, and a mark out of some ready ones.
#pragma once

#include "engine/Containers.h"
#include "ui/clans/Control_MunpaMark.h"

class Image;
class InputField;
class Text;

class MunpaFoundationCon : public UICon {
public:
    void Open() override;
    void SetMark(); // as nobody has touched it yet
    void OpenSound() override {}
    void ClickJoinSetting(int iJoinSetting); // a ClanJoining
    void MarkSelect(const ListItem_Munpa_Mark& row);
    static bool IsNameTooShort(const std::string& name); // for a clan; tells the player
    void ClickFoundation();

    Ref<InputField> InputField_Name, InputField_Notice;
    Ref<Text> Text_NeedLevel, Text_FoundationCoin;
    Ref<Image> Button_Foundation;
    List<Ref<ListItem_Munpa_Mark>> list_ListItem_Munpa_Mark;
    Ref<Image> Image_SelectedMark, Image_SelectedMarkBg;
    List<Ref<SceneObject>> JoinSetting_Image;
    List<Ref<Text>> JoinSetting_Text;

private:
    void ShowJoinSetting();
    void MunpaFoundation_ConfirmRecive(bool bConfirm);

    int iMunpaMark = 0, iJoin = 0;
};
