// Writes the whole log to "log.txt" among the client's own files, one run behind the other. A disk can take longer than
// a frame, so that is done in the background, but for what may be followed by the end of the client.
#pragma once

#include "engine/Component.h"

class LogFile;
struct LogEntry;

class LogHandler : public Component {
public:
    LogHandler() : Component(Steps::None) {}
    static std::string Path();

protected:
    void Created() override;
    void Destroyed() override;

private:
    void HandleLog(const LogEntry& entry);
    std::shared_ptr<LogFile> file;
};
