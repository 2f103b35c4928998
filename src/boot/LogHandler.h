// Writes the log to "log.txt" in the client's data folder, one run after the other. It is written in the background,
// because a disk can take longer than a frame, and some kilobytes at a time: who follows the file sees lines late. Only
// errors, after which the client may crash, are written at once, with all that was said before.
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
