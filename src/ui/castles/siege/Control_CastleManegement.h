// A page of the siege's window: the guardians of the area that belongs to the castle, and the button that leads there.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Forward.h"

#include <span>

class Confirm_CastaleManegeMent_WorldMap;
class Image;
class ListItem_CastleManagement;

class Control_CastleManegement : public Component {
public:
    void Request_CastleManegement();
    void Receive_CastleManegement(std::span<const BangpaCastleBossInfo> infos);
    void Request_Warp();
    void Receive_Warp(int iResult);
    void Clear();

    List<Ref<ListItem_CastleManagement>> list_CastleManagement; // in the order of the server's answer
    Ref<Confirm_CastaleManegeMent_WorldMap> _CastaleManegeMent_WorldMap;
    Ref<Image> Image_WarpBtn; // grey if the player is already there

    Control_CastleManegement() : Component(Steps::None) {}
};
