// Explains the exits: when the player comes near such a glowing stone for the first time, a hint says where it leads.
#include "game/GameMain.h"
#include "game/state/OwnState.h"
#include "game/texts/Words.h"
#include "protocol/TileMeanings.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
struct KnownExits {
    bool IsTold = false;
};

bool IsExitNear(const Int3& tile) {
    constexpr int Near = 5;
    for (int y = -Near; y <= Near; ++y)
        for (int x = -Near; x <= Near; ++x)
            if (Game().GetTileName(tile.X + x, tile.Y + y).starts_with(TileMeaning::Exit)) return true;
    return false;
}

const int exitsExplainThemselves = FieldNews::OwnCharacterMoved.Add([] {
    bool& isTold = OwnState<KnownExits>().IsTold;
    const Ref<PC> own = OwnCharacter();
    if (isTold || !own || !UIManager::instance || !IsExitNear(own->finaltilexy)) return;
    isTold = true;
    UIManager::instance->SimpleAlarmManager_->TellNews(Words("UI.MAP.EXIT_HINT"));
});
} // namespace
