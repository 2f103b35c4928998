// The panel on which developers read the newest entries of the log: either everything but warnings, or only errors. It
// collects them from the start of the client, so it also shows what happened before it was opened.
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
    void Change(); // switches between the whole log and the errors

    Ref<SceneObject> Content;
    Ref<Text> logText;
    Ref<ScrollView> Scroll_Log;

protected:
    void Created() override;
    void Destroyed() override;
    void LateStep() override;

private:
    void HandleLog(const LogEntry& entry);

    std::deque<std::string> List_Log, List_Exception; // the oldest entry comes first
    bool _bException = false;                         // only errors are shown
    bool isOld = true;
};
