#include "levels/level_list.h"

#include <array>
#include <stdexcept>

#include "app/game_state.h"

static constexpr std::array<const char*, LastLevel> Names{
    "L1_Village", "L2_Supermarket", "L3_BathView", "L4_KitchenView", "L5_CityView", "L6_AnimalCareView",
    "L7_Classroom", "L8_BedRoomView", "L9_Bank", "L10_HairSpa", "L11_Restaurant", "L12_Cafe", "L13_GarageView",
    "L14_FurnitureShop", "L15_Garden", "L16_PlaygorundView", "L17_AmusementPark", "L18_PetAnimalView",
    "L19_ToyStore", "L20_Hotel", "L21_HouseView", "L22_FarmView", "L23_ParkingView", "L24_Medical", "L25_Kitchen",
    "L26_Factory", "L27_MallView", "L28_LivingRoom", "L29_Park", "L30_Office", "L31_GarageView", "L32_PowerHouse",
    "L33_GameZone", "L34_GymView", "L35_ConstructionSite", "L36_Camping", "L37_KinderGarten", "L38_Hospitalroom",
    "L39_Petrolpump", "L40_FarmHouse", "L41_BeachView", "L42_HomeView", "L43_MusicRoom", "L44_Playground",
    "L45_Pool", "L46_LibraryView", "L47_WinterCity", "L48_Museum", "L49_ScienceLab", "L50_Airport", "L51_Shooting",
    "L52_Factory", "L53_PoliceStation", "L54_FireStation", "L55_SeaPort", "L56_FarmMarket", "L57_WareHouse",
    "L58_WaterPark", "L59_CarWash", "L60_SmartFarm", "L61_Society", "L62_TailorShop", "L63_ConstHouse",
    "L64_SmartFarm", "L65_OilGas", "L66_CycleStore", "L67_HouseGarden", "L68_JewelleryShop", "L69_FullHouseView",
    "L70_AccidentView", "L71_College", "L72_Hotel", "L73_Factory", "L74_Airport", "L75_BusStation", "L76_School",
    "L77_Bank", "L78_Cinema", "L79_PostOffice", "L80_Cruise", "L81_PhotoStudio", "L82_Hospital", "L83_Mall",
    "L84_SnowCottage", "L85_NewsOffice", "L86_Restaurant", "L87_Concert", "L88_Appartment", "L89_CoffeeShop",
    "L90_PetShop", "L91_CarShowroom", "L92_Zoo", "L93_ArmyCamp", "L94_Society", "L95_ClothingStore", "L96_Resort",
    "L97_PowerOffice", "L98_RailwayStation", "L99_FunFair", "L100_ManufacturingUnit",
};

static std::array<LevelEntry::Create, LastLevel + 1>& levels() {
    static std::array<LevelEntry::Create, LastLevel + 1> entries{};
    return entries;
}

LevelEntry::LevelEntry(int number, Create create) {
    if (levels().at(number)) throw std::logic_error("there are two levels " + std::to_string(number));
    levels()[number] = create;
}

std::string levelName(int number) { return Names.at(number - 1); }

std::unique_ptr<Scene> createLevel(int number) {
    if (number < 1 || number > LastLevel) return nullptr;
    auto level = levels()[number]();
    if (LEVELNO != number) throw std::logic_error(levelName(number) + ": its plan says " + std::to_string(LEVELNO));
    return level;
}
