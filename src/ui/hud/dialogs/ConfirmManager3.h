// The dialog of the older windows about a clan. It shows either what the clan says to others and to its members, which
// can be changed there, or its history. The caller first shows the object, then calls one of the functions that fill
// it.
#pragma once

#include "engine/Callback.h"
#include "engine/Containers.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/Delegates.h"
#include "ui/hud/dialogs/AnsweredDialog.h"

#include <span>

class InputField;
class ListItem_History;
class Text;
struct MunpaLog;

// Both answers bring the texts as they are in the fields by then.
using Delegate_Confirm3Receive_IntroNotice =
    Callback<void(bool bConfirm, const std::string& Intro, const std::string& Notice)>;

class ConfirmManager3 : public AnsweredDialog {
public:
    void SetConfirm_IntroNotice(enum_BtnType btnType, const std::string& intro, const std::string& notice,
                                Delegate_Confirm3Receive_IntroNotice dele, const std::string& title = UsualWords);
    void SetConfirm_History(enum_BtnType btnType, std::span<const MunpaLog> log, const std::string& title = UsualWords);
    // As Control_History_Log::GetHistory, in the words of the older windows.
    static std::string GetHistory(int type, const std::string& name, int var);

    Ref<Text> Text_Confirm3Title;
    Ref<SceneObject> IntroNoticeUIContainer, HistoryContainer, Button_Cancel;
    Ref<InputField> IntroInputContainer, NoticeInputContainer;
    List<Ref<::ListItem_History>> ListItem_History;

protected:
    bool HasCancel() const override;

private:
    void Begin(enum_BtnType btnType, const std::string& title, const Ref<SceneObject>& panel);
};
