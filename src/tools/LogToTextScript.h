// The panel on which developers read the newest entries of the log: all but warnings, or only errors. It listens from
// the start of the client, so that it also tells what happened before it was opened.
#pragma once

#include "engine/Component.h"

#include <deque>

class ScrollView;
class Text;
struct LogEntry;

class LogToTextScript : public Component {
public:
    void Open();
    void Close();
    void Change(); // from the whole log to the errors, and back

    Ref<SceneObject> Content;
    Ref<Text> logText;
    Ref<ScrollView> Scroll_Log;

protected:
    void Created() override;
    void Destroyed() override;
    void LateStep() override;

private:
    void HandleLog(const LogEntry& entry);

    std::deque<std::string> List_Log, List_Exception; // the oldest first
    bool _bException = true;                          // the whole log is shown, or else the errors alone
    bool isOld = true;
};
