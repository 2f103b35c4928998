// Writes the whole log to "log.txt" among the client's own files, one run behind the other.
#pragma once

#include "engine/Component.h"

#include <fstream>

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
    std::ofstream _writer;
};
