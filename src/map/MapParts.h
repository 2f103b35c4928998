// What shows effects, sounds and scenery in the field, made once with the managers.
#pragma once

class GameMain;

class MapParts {
public:
    // After the rig of the field camera: without one there are no effects over the picture.
    static void Make(GameMain& game);
};
