/*
 * Shows the mount in its standing and walking layers and fades it in others.
 */
#include "world/parts/PCHorseSocket.h"

COMPONENT(PCHorseSocket, PCPartSocket, FIELDS(), ACTIONS())

void PCHorseSocket::ActivateLayer(const std::string& layerName, bool fade) {
    ActivateShownIn({"HorseStandLayer", "HorseWalkLayer"}, layerName, fade);
}
