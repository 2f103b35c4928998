#include "ui/hud/death/RisesInSiege.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/Combat.h"
#include "protocol/enums/CastleActions.h"
#include "requests/CastleOrders.h"
#include "requests/NetworkMain.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/death/UICon_Death.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/field/FieldObjectManage.h"

bool RisesInSiege::IsThere() {
    const Ref<PC> own = OwnCharacter();
    const bool isInOtherBattle = Game().iNowCastleIndex != 0; // a battle for a castle that isn't one of the sieges
    return own && own->castleteam != SiegeRules::NoSide && IsOnCastleMap() && !isInOtherBattle;
}

bool RisesInSiege::HasCamps() {
    return IsThere() && OwnCharacter()->castleteam == SiegeRules::Attackers;
}

static void ComeBack(bool wasFighting) {
    Game().autoPlay->autoPlaytoggle = wasFighting; // hunting starts anew in the camp
    if (RisesInSiege::HasCamps())
        CastleOrders::ComeBack(Game().curCastleIndex, CastlePlace::CampOfAttackers);
    else
        Game().networkMain->Resurrection(CP_Resurrection::AtSafePlace);
}

static void Begin(bool wasFighting) {
    static constexpr const char* Name = "RisesInSiege";
    constexpr int Rest = 10; // seconds until he comes back
    UIManager& windows = *UIManager::instance;
    windows.CancelDelayed(Name);
    windows.Repeat(Name, 1, 1, [&windows, wasFighting, left = Rest]() mutable {
        const Ref<PC> own = OwnCharacter();
        if (!RisesInSiege::IsThere() || own->deadOrAlive != DeadOrAlive::DEAD) return windows.CancelDelayed(Name);
        const bool choosesPlace = windows.IsUIConActive(enum_UICon::UICon_Siege);
        if (choosesPlace || Requests::IsLocked()) return;
        if (const auto death = Visible<UICon_Death>(enum_UICon::UICon_Death)) {
            const char* text = wasFighting ? "UI.DEATH.RISES_AND_FIGHTS" : "UI.DEATH.RISES";
            WriteText(death->Text_SafePlace, ReplaceAll(Words(text), "<TIME>", std::to_string(left)));
            ShowPart(death->Text_SafePlace, true);
        }
        --left;
        if (left > 0) return;
        windows.CancelDelayed(Name);
        ComeBack(wasFighting);
    });
}
static const int risesFromDeath = FieldNews::OwnCharacterDies.Add([](bool wasFighting) {
    if (RisesInSiege::IsThere()) Begin(wasFighting);
});
