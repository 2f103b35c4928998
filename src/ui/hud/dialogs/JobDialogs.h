// The choice of a way during a quest. The caller sends what was chosen.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Text;

// The number counts from 0; -1 is none.
using Delegate_CharacterChosen = std::function<void(bool Confirm, int SelectedNum)>;

// The two ways of the third step, each with its explanation. Taking one is asked back.
class UICon_ConfirmWin_Low_3st_JobSelect : public UICon {
public:
    void Set(Delegate_CharacterChosen Dele_To_Return) { _Dele_To_Return = std::move(Dele_To_Return); }
    void Open() override;
    void OpenSound() override;
    void Close() override;
    void ClickCharacter(int index) { SeletedItem = index; }
    void ClickWarp(int index);
    void ClickConfirm(bool IsOn, int i32SelectIndex);

    int SeletedItem = -1;
    Ref<Text> _Text_Chensin_Explain, _Text_ghost_Explain;
    Ref<Image> _Image_Cheonshin_Man, _Image_Cheonshin_WoMan, _Image_Ghishin_Man, _Image_Ghinshin_WoMan;
    Ref<Image> _Image_Chenshin_Bg, _Image_ghost_Bg;

protected:
    // Its large pictures are held only while it shows.
    void Enabled() override { ShowPictures(true); }
    void Disabled() override { ShowPictures(false); }

private:
    void Init();
    void ShowPictures(bool on);
    bool bInit = false;
    Delegate_CharacterChosen _Dele_To_Return;
};
