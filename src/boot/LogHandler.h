// Writes the log to "log.txt" in the client's data folder, one run after the other. It is written in the background,
// because a disk can take longer than a frame; only errors, after which the client may crash, are written at once.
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
