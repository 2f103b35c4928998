// The kinds of monsters that automatic hunting prefers. The device keeps them, joined by "/".
#include "ui/hud/screen/TargetHunt.h"

#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr const char* Key = "TargetHuntNPCIndexs";
constexpr int MostTargets = 5;

// The names of those that are preferred have a colour of their own.
void ColourNames() {
    if (Game()._FieldObjectManage) Game()._FieldObjectManage->SetNpcQuestIcon();
}
} // namespace

bool TargetHunt::IsTargetHuntVaild(int npcIndex) {
    return Game().listTargetHuntNPCIndexs.Contains(npcIndex);
}

void TargetHunt::TargetHunt_PlayerPrefs_Load(List<int>& list) {
    list.Clear();
    for (const std::string& part : Split(Preferences().GetText(Key), "/"))
        if (const std::optional<int> index = ParseNumber<int>(part)) list.Add(*index);
}

void TargetHunt::TargetHunt_PlayerPrefs_Save(const List<int>& list) {
    Preferences().SetText(Key, fmt::format("{}", fmt::join(list.begin(), list.end(), "/")));
    Preferences().Save();
}

void TargetHunt::TargetHunt_PlayerPrefs_UpdateIndex(List<int>& list, int npcIndex, bool bAdd) {
    if (npcIndex < 1) return;
    if (!bAdd)
        list.RemoveAll([&](int index) { return index == npcIndex; });
    else if (!list.Contains(npcIndex)) {
        if (list.Count() >= MostTargets) return;
        list.Add(npcIndex);
    }
    TargetHunt_PlayerPrefs_Save(list);
    ColourNames();
}

void TargetHunt::TargetHunt_PlayerPrefs_DeleteALLData(List<int>& list) {
    Preferences().Delete(Key);
    Preferences().Save();
    list.Clear();
    ColourNames();
}
