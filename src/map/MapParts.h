// What shows effects, sounds and scenery in the field, made once with the managers.
#pragma once

class GameMain;

class MapParts {
public:
    // Needs the rig of the field camera. Templates of effects that aren't in a pack are given to their pool.
    static void Make(GameMain& game);
};
