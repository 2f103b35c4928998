// Looks over the shoulder of whoever plays for long, and tells what no player should meet: warnings and worse in the
// log, labels with a key or a placeholder in them, a window whose X is covered. Each is told once, with what was done
// before it and a picture beside the preferences.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

#include <deque>

struct LogEntry;

// Whether something has been so without a break for long enough to be told: movements pass.
class Lasting {
public:
    bool HasLasted(bool isSo, double seconds); // asked again and again

private:
    std::optional<double> since;
};

class Onlooker : public Component {
public:
    // The one of this client, from the first question on.
    static Onlooker& Get();

    void Note(std::string deed); // the player has just done that
    // What the log doesn't tell by itself. A script fails by it, as by any warning.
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

    std::deque<std::string> deeds; // the last ones
    std::set<std::string> told, read;
    double began = 0, nextLook = 0;
    Lasting shutIn;
};

// "UICon_Mail/Button_Send "보내기"": for who reads what was pressed.
std::string NameForReaders(const SceneObject& object);
