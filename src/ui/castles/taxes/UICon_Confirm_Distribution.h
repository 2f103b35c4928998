// The leader of a clan decides who gets the taxes of a castle. He can't change that later, so he must confirm it twice.
#pragma once

#include "protocol/enums/Hud.h"
#include "ui/framework/UICon.h"

class Image;
class Text;

class UICon_Confirm_Distribution : public UICon {
public:
    using UICon::Open;
    void Open(int iCastleIndex);
    void ClickCheckBox(int type); // type: a PrepareSet; pressing the chosen box again clears the choice
    void ClickConfirm();
    void ConfirmPrepare(bool _bConfirm); // the answer to the second question

    Ref<Text> _Text_Title, _Text_Content, _Text_Warnning, _Text_MasterOnly, _Text_Equality;
    Ref<Text> Text_MasterSum, Text_EachSum; // who gets how much, for both choices
    Ref<Text> Text_Rest;
    PrepareSet currentSet = PrepareSet::None;
    List<Ref<SceneObject>> Obj_checkMark; // one for each PrepareSet
    Ref<Image> _Image_CoolTime, _Image_Confirm;
    int _iCastleIndex = 0;
    float _fCoolTime = 2; // for how many seconds the button rests after a request

private:
    void ShowSums();

    float restsUntil = 0; // compared with Clock::RealTime()
    RunningRoutine resting;
};
