// The kinds of monsters that automatic hunting prefers. The device keeps their numbers as one text, with "/" in
// between.
#include "ui/hud/screen/TargetHunt.h"

#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr const char* Key = "TargetHuntNPCIndexs";

List<int>& Targets() {
    return Game().listTargetHuntNPCIndexs;
}
// Paints the names of all monsters anew: the preferred ones have a colour of their own.
void ColourNames() {
    if (Game()._FieldObjectManage) Game()._FieldObjectManage->SetNpcQuestIcon();
}
} // namespace

bool TargetHunt::IsTargetHuntVaild(int npcIndex) {
    return Targets().Contains(npcIndex);
}

void TargetHunt::TargetHunt_PlayerPrefs_Load() {
    Targets().Clear();
    for (const std::string& part : Split(Preferences().GetText(Key), "/"))
        if (const std::optional<int> index = ParseNumber<int>(part)) Targets().Add(*index);
}
static const int targetsBegin = OnFirstMap([](BaseScreenUI& screen) { screen.TargetHunt_PlayerPrefs_Load(); });

void TargetHunt::TargetHunt_PlayerPrefs_Save() {
    const List<int>& list = Targets();
    Preferences().SetText(Key, fmt::format("{}", fmt::join(list.begin(), list.end(), "/")));
}

void TargetHunt::TargetHunt_PlayerPrefs_UpdateIndex(int npcIndex, bool bAdd) {
    if (npcIndex < 1) return;
    List<int>& list = Targets();
    if (!bAdd)
        list.RemoveAll([&](int index) { return index == npcIndex; });
    else if (!list.Contains(npcIndex)) {
        if (list.Count() >= MostTargets) return;
        list.Add(npcIndex);
    }
    TargetHunt_PlayerPrefs_Save();
    ColourNames();
}

void TargetHunt::TargetHunt_PlayerPrefs_DeleteALLData() {
    Preferences().Delete(Key);
    Targets().Clear();
    ColourNames();
}
