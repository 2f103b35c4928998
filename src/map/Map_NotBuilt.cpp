// Operations of maps that are not written yet; a written one takes the place of its entry here.
#include "map/FlagMarkShaderTest.h"
#include "map/InnerFloorObj.h"
#include "map/MiniMap.h"
#include "map/ObjectManage.h"
#include "map/ObstacleObj.h"
#include "map/ShadowEffect.h"
#include "map/SkillManage.h"
#include "map/UICon_Minimap.h"

#include "engine/NotBuilt.h"

