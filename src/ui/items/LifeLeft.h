// How long an item still lasts that expires, as all windows write it. The texts are empty for an item that lasts for
// ever.
#pragma once

#include "engine/Component.h"

class ItemIcon_New;
class Text;
class _TextData_ItemInfo_New;

std::string LifeLeft(const ItemIcon_New& icon);      // for the corner of a cell: only in the last day, until it is over
std::string WholeLifeLeft(const ItemIcon_New& icon); // for its details: "1일 01:05:09"
// For the corner of an older cell: "45분", only in the last hour. end: when the item is gone, in the server's time
std::string MinutesOfLife(const _TextData_ItemInfo_New& item, uint32_t end);

// Keeps it up to date in the corner of a cell or an icon. It is a member of that component, and stops when that is
// hidden.
class LifeLabel {
public:
    void Start(Component& owner, std::function<void()> write); // calls `write` at once, and then each second
    void Stop();                                               // the label stays as it is
    // For `write`, with one of the texts above. Hides the label when there is nothing to say.
    static void Write(const Ref<Text>& label, const std::string& left);

private:
    Routine UpdateRemainTime(std::function<void()> write);
    Ref<Component> owner;
    RunningRoutine writing;
};
