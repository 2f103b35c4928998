// Watches long plays and reports what no player should meet: warnings and errors in the log, labels that show a key or
// a placeholder, windows whose X is covered, and a client that takes too much memory. It reports each problem once,
// with the last things that the player did, and saves a picture beside the preferences.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "tools/play/Lasting.h"

#include <deque>

struct LogEntry;

class Onlooker : public Component {
public:
    // The only one of this client, made when it is first needed.
    static Onlooker& Get();

    void Note(std::string deed); // notes what the player has just done
    // Reports something that isn't in the log. A script fails by it, as it does by any warning.
    void Find(const std::string& what);

protected:
    void Created() override;
    void Destroyed() override;
    void Step() override;

private:
    void Hear(const LogEntry& entry);
    void ReadLabels();
    void LookForWayOut();
    Routine Picture(std::string path);

    std::deque<std::string> deeds; // the last things that the player did
    std::set<std::string> told, read;
    double began = 0, nextLook = 0;
    Lasting shutIn;
};

// A readable name for a pressed object, as in: UICon_Mail/Button_Send "보내기"
std::string NameForReaders(const SceneObject& object);
