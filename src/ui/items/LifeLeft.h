// How long an item still lasts that expires, as all windows write it. The texts are empty for an item that lasts for
// ever.
#pragma once

#include "engine/Component.h"

class ItemIcon_New;
class Text;
class _TextData_ItemInfo_New;

std::string LifeLeft(const ItemIcon_New& icon);      // for the corner of a cell: only in the last day, until it is over
std::string WholeLifeLeft(const ItemIcon_New& icon); // for its details: "1일 1시간"
// For the corner of an older cell: "45분", only in the last hour. end: when the item is gone, in the server's time
std::string MinutesOfLife(const _TextData_ItemInfo_New& item, uint32_t end);

// Writes it into the corner of a cell or an icon, at once and then each second. It is a member of that component, and
// stops when that is hidden.
class LifeLabel {
public:
    using Left = std::function<std::string()>; // one of the texts above

    void Start(Component& owner, const Ref<Text>& label, Left left);
    void Stop();                                                        // the label stays as it is
    static void Write(const Ref<Text>& label, const std::string& left); // hides the label when there is nothing to say

private:
    Routine UpdateRemainTime(Ref<Text> label, Left left);
    Ref<Component> owner;
    RunningRoutine writing;
};
