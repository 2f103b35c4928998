// The master of a clan decides who gets the taxes of a castle. It can't be taken back, so it is asked twice.
#pragma once

#include "protocol/enums/Hud.h"
#include "ui/framework/UICon.h"

class Image;
class Text;

class UICon_Confirm_Distribution : public UICon {
public:
    using UICon::Open;
    void Open(int iCastleIndex);
    void ClickCheckBox(int type); // a PrepareSet; the same one again clears the choice
    void ClickConfirm();
    void ConfirmPrepare(bool confirm); // the second answer

    Ref<Text> _Text_Title, _Text_Content, _Text_Warnning, _Text_MasterOnly, _Text_Equality;
    PrepareSet currentSet = PrepareSet::None;
    List<Ref<SceneObject>> Obj_checkMark; // by PrepareSet
    Ref<Image> _Image_CoolTime, _Image_Confirm;
    int _iCastleIndex = 0;
    bool _bConfirm = true;                   // the button works
    float _fCoolTime = 2, _fCurrentTime = 0; // seconds

protected:
    void Step() override;
};
