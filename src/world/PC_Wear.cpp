// Shows on the figure of a player what he wears.
#include "art/field/WorkTool.h"
#include "game/News.h"
#include "game/state/OperatorModes.h"
#include "world/Clothes.h"
#include "world/PC.h"
#include "world/Sockets.h"
#include "world/field/FieldObjectManage.h"

void PC::ShowEquipment(const Dictionary<ItemEquipPos, std::shared_ptr<ItemLiveData_New>>& items) {
    equipedDisplay = items;
    worn = Clothes::Of(items);
    EquipWeapon(worn[WornPlace::Weapon]);
    Dress();
}

void PC::Dress() {
    if (!_ModelSocket) return; // made without a template
    _ModelSocket->Dress(worn, Clothes::HeroOf(pcorignIndex));
    ShowStates();
    const bool isHidden = IsOutOfPictures();
    ForSockets(*this, [&](ModelSocket& socket) { socket.Hide(isHidden); });
    if (workTool) workTool->SetEnabled(!isHidden);
    constexpr float Seen = 0.45f; // how strongly an operator still sees himself while nobody else does
    if (myType == CharacterType::YOU) _ModelSocket->SetOpacity(Game().bInvisibleMode ? Seen : 1);
}

bool PC::IsOutOfPictures() const {
    return myType == CharacterType::YOU && Game().bOperator[OperatorMode::WithoutHimself];
}

static const bool ownEquipment = News::Hears(Refresh::Items, [] {
    const Ref<PC> own = OwnCharacter();
    if (own) own->ShowEquipment(Clothes::Own());
});
