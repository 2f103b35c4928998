// The dialog of the older windows for what a clan says of itself, and for its history.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

#include <span>

class InputField;
class Text;
struct MunpaLog;

using Delegate_Confirm3Receive = std::function<void(bool bConfirm)>;
using Delegate_Confirm3Receive_IntroNotice =
    std::function<void(bool bConfirm, const std::string& Intro, const std::string& Notice)>;

class ListItem_History : public ListItem {
public:
    void SetHistory(const std::string& history, const std::string& time);

    Ref<Text> Text_History, Text_Time;
};

class ConfirmManager3 : public Component {
public:
    // A button type of 0 has no way to say no. The texts come with either answer.
    void SetConfirm_IntroNotice(int btnType, const std::string& intro, const std::string& notice,
                                Delegate_Confirm3Receive_IntroNotice dele, const std::string& title);
    // Only to be read: nothing is answered.
    void SetConfirm_History(int btnType, std::span<const MunpaLog> log, Delegate_Confirm3Receive dele,
                            const std::string& title);
    static std::string GetHistory(int type, const std::string& name, int var);
    static std::string GetMemberClass(int memberClass);
    void ClickConfirm() { Answer(true); }
    void ClickCancel() { Answer(false); }
    void Close(); // cancels, or confirms where nothing can be cancelled

    Ref<Text> Text_Confirm3Title;
    Ref<SceneObject> IntroNoticeUIContainer, HistoryContainer, Button_Cancel;
    Ref<InputField> IntroInputContainer, NoticeInputContainer;
    List<Ref<::ListItem_History>> ListItem_History;

    ConfirmManager3() : Component(Steps::None) {}

private:
    void Begin(int btnType, const std::string& title, bool isHistory);
    void Answer(bool confirm);
    Delegate_Confirm3Receive_IntroNotice Receive_IntroNotice; // none while it shows the history
};
