#include "game/level_list.h"

#include <algorithm>
#include <array>
#include <stdexcept>

#include "engine/slip.h"
#include "game/game_state.h"

static constexpr LevelInfo Levels[]{
    {1, "L1_Village", "Village"},
    {1, "L2_Supermarket", "Supermarket", .87f},
    {1, "L3_BathView", "Bath"},
    {1, "L4_KitchenView", "Kitchen"},
    {1, "L5_CityView", "City"},
    {1, "L6_AnimalCareView", "Animal Zoo"},
    {1, "L7_Classroom", "Class Room"},
    {1, "L8_BedRoomView", "Bed Room"},
    {1, "L9_Bank", "Bank"},
    {1, "L10_HairSpa", "Hair Spa"},
    {1, "L11_Restaurant", "Restaurant"},
    {1, "L12_Cafe", "Cafe"},
    {1, "L13_GarageView", "Garage"},
    {1, "L14_FurnitureShop", "Furniture"},
    {1, "L15_Garden", "Garden"},
    {1, "L16_PlaygorundView", "Playground"},
    {1, "L17_AmusementPark", "Amusement"},
    {1, "L18_PetAnimalView", "Pet Care"},
    {1, "L19_ToyStore", "Toy Store"},
    {1, "L20_Hotel", "Hotel Room"},
    {2, "L21_HouseView", "House"},
    {2, "L22_FarmView", "Farm"},
    {2, "L23_ParkingView", "Parking"},
    {2, "L24_Medical", "Clinic"},
    {2, "L25_Kitchen", "Kitchen"},
    {2, "L26_Factory", "Factory"},
    {2, "L27_MallView", "Super Mall"},
    {2, "L28_LivingRoom", "Living Room"},
    {2, "L29_Park", "Amusement"},
    {2, "L30_Office", "Office"},
    {2, "L31_GarageView", "Garage"},
    {2, "L32_PowerHouse", "Powerhouse"},
    {2, "L33_GameZone", "Game Zone"},
    {2, "L34_GymView", "Gym"},
    {2, "L35_ConstructionSite", "Construction"},
    {2, "L36_Camping", "Camping"},
    {2, "L37_KinderGarten", "Kinder Garten", .9f},
    {2, "L38_Hospitalroom", "Hospital"},
    {2, "L39_Petrolpump", "Petrol Pump"},
    {2, "L40_FarmHouse", "Farm House"},
    {2, "L41_BeachView", "Beach"},
    {2, "L42_HomeView", "Home"},
    {2, "L43_MusicRoom", "Music Room"},
    {2, "L44_Playground", "Playground"},
    {2, "L45_Pool", "Pool"},
    {2, "L46_LibraryView", "Library"},
    {2, "L47_WinterCity", "Winter City"},
    {2, "L48_Museum", "Museum"},
    {2, "L49_ScienceLab", "Science Lab"},
    {2, "L50_Airport", "Airport"},
    {3, "L51_Shooting", "Shooting"},
    {3, "L52_Factory", "Factory"},
    {3, "L53_PoliceStation", "Police Station"},
    {3, "L54_FireStation", "Fire Station"},
    {3, "L55_SeaPort", "Seaport"},
    {3, "L56_FarmMarket", "Farm Market"},
    {3, "L57_WareHouse", "Warehouse"},
    {3, "L58_WaterPark", "Water Park"},
    {3, "L59_CarWash", "Car Wash"},
    {3, "L60_SmartFarm", "Smart Farm"},
    {3, "L61_Society", "Society"},
    {3, "L62_TailorShop", "Tailor Shop"},
    {3, "L63_ConstHouse", "Construction"},
    {3, "L64_SmartFarm", "Smart Farm"},
    {3, "L65_OilGas", "Oil Gas"},
    {3, "L66_CycleStore", "Cycle Store"},
    {3, "L67_HouseGarden", "House Garden", .9f},
    {3, "L68_JewelleryShop", "Jewellery Shop"},
    {3, "L69_FullHouseView", "House View"},
    {3, "L70_AccidentView", "Accident View"},
    {4, "L71_College", "College"},
    {4, "L72_Hotel", "Hotel"},
    {4, "L73_Factory", "Factory"},
    {4, "L74_Airport", "Airport"},
    {4, "L75_BusStation", "Bus Station"},
    {4, "L76_School", "School"},
    {4, "L77_Bank", "Bank"},
    {4, "L78_Cinema", "Cinema"},
    {4, "L79_PostOffice", "Post Office"},
    {4, "L80_Cruise", "Cruise"},
    {4, "L81_PhotoStudio", "Studio"},
    {4, "L82_Hospital", "Hospital"},
    {4, "L83_Mall", "Mall"},
    {4, "L84_SnowCottage", "Snow Cottage"},
    {4, "L85_NewsOffice", "News Office"},
    {4, "L86_Restaurant", "Restaurant"},
    {4, "L87_Concert", "Concert"},
    {4, "L88_Appartment", "Appartment"},
    {4, "L89_CoffeeShop", "Coffee Shop"},
    {4, "L90_PetShop", "Pet Shop"},
    {4, "L91_CarShowroom", "Car Showroom", .87f},
    {4, "L92_Zoo", "Zoo"},
    {4, "L93_ArmyCamp", "Army Camp"},
    {4, "L94_Society", "Society"},
    {4, "L95_ClothingStore", "Cloth Wash"},
    {4, "L96_Resort", "Resort"},
    {4, "L97_PowerOffice", "Power Office"},
    {4, "L98_RailwayStation", "Railway Station", .87f},
    {4, "L99_FunFair", "Fun Fair"},
    {4, "L100_ManufacturingUnit", "Manufacturing Unit", .75f},
};
static_assert(std::size(Levels) == LastLevel);

static std::array<LevelEntry::Create, LastLevel + 1>& levels() {
    static std::array<LevelEntry::Create, LastLevel + 1> entries{};
    return entries;
}

LevelEntry::LevelEntry(int number, Create create) {
    if (levels().at(number)) throw std::logic_error("there are two levels " + std::to_string(number));
    levels()[number] = create;
}

const LevelInfo& levelInfo(int number) { return Levels[std::clamp(number, 1, LastLevel) - 1]; }
std::string levelName(int number) { return levelInfo(number).className; }
int worldOf(int level) { return levelInfo(level).world; }

int firstLevelOf(int world) {
    auto isEarlier = [=](auto& level) { return level.world < world; };
    return 1 + static_cast<int>(std::count_if(std::begin(Levels), std::end(Levels), isEarlier));
}

std::unique_ptr<Scene> createLevel(int number) {
    if (number < 1 || number > LastLevel) return nullptr;
    if (!levels()[number]) {
        slip(levelName(number) + " is in the list of levels, but no file ends with its LevelEntry");
        return nullptr;
    }
    auto level = levels()[number]();
    if (LEVELNO != number) throw std::logic_error(levelName(number) + ": its plan says " + std::to_string(LEVELNO));
    return level;
}
