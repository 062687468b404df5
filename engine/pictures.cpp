#include "engine/pictures.h"

#include <atomic>
#include <condition_variable>
#include <deque>
#include <filesystem>
#include <fstream>
#include <map>
#include <thread>
#include <vector>

#include <SDL_image.h>

#include "engine/label.h"

namespace {

// A picture file has two pixels for each design unit.
constexpr float PixelsPerUnit = 2;

class Workers {
public:
    Workers() {
        for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
            std::thread([this] { work(); }).detach();
    }

    std::future<SDL_Surface*> start(std::packaged_task<SDL_Surface*()> job) {
        auto result = job.get_future();
        std::lock_guard lock(guard);
        jobs.push_back(std::move(job));
        more.notify_one();
        return result;
    }

private:
    void work() {
        for (;;) {
            std::unique_lock lock(guard);
            more.wait(lock, [this] { return !jobs.empty(); });
            auto job = std::move(jobs.front());
            jobs.pop_front();
            lock.unlock();
            job();
        }
    }

    std::mutex guard;
    std::condition_variable more;
    std::deque<std::packaged_task<SDL_Surface*()>> jobs;
};

bool ahead = false;
std::atomic<int> undecoded = 0;
// Never destroyed: the graphics card is gone before it.
std::map<std::string, std::shared_ptr<Picture>>& known = *new std::map<std::string, std::shared_ptr<Picture>>;

Workers& workers() {
    static Workers& only = *new Workers;        // its threads run until the program ends
    return only;
}

SDL_Surface* decode(const std::string& path) {
    SDL_Surface* surface = IMG_Load(path.c_str());
    return surface ? readyForScreen(surface) : nullptr;
}

// The size stands at a fixed place near the start of a PNG file.
Vec2 sizeOfPng(const std::string& path) {
    std::ifstream in(path, std::ios::binary);
    unsigned char head[24];
    if (!in.read(reinterpret_cast<char*>(head), sizeof head) || head[1] != 'P' || head[2] != 'N') return {};
    auto number = [&](int at) { return static_cast<float>(head[at] << 24 | head[at + 1] << 16 | head[at + 2] << 8 | head[at + 3]); };
    return Vec2{number(16), number(20)} * (1 / PixelsPerUnit);
}

// Sizes of all the pictures that the game knows of, drawn or not.
Vec2 plannedSize(const std::string& stem) {
    static const std::map<std::string, Vec2> sizes = [] {
        std::map<std::string, Vec2> read;
        std::ifstream in(assetPath("sizes.txt"));
        std::string name;
        for (Vec2 size; in >> name >> size.x >> size.y;) read[name] = size;
        return read;
    }();
    auto found = sizes.find(stem);
    return found == sizes.end() ? Vec2{100, 80} : found->second;
}

SDL_Surface* card(const std::string& name, Vec2 size) {
    int width = static_cast<int>(size.x * PixelsPerUnit), height = static_cast<int>(size.y * PixelsPerUnit);
    SDL_Surface* card = SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888);
    SDL_FillRect(card, nullptr, 0xff8798be);
    SDL_Rect inside{4, 4, width - 8, height - 8};
    SDL_FillRect(card, &inside, 0xfffffaf0);
    if (SDL_Surface* text = renderText(name, {.size = 12, .color = {71, 85, 132}})) {
        SDL_Rect middle{std::max(6, (width - text->w) / 2), std::max(0, (height - text->h) / 2), text->w, text->h};
        SDL_SetSurfaceBlendMode(text, SDL_BLENDMODE_BLEND);
        SDL_BlitSurface(text, nullptr, card, &middle);
        SDL_FreeSurface(text);
    }
    return card;
}

}  // namespace

std::string assetPath(const std::string& file) {
    static const std::string folder = [] {
        char* base = SDL_GetBasePath();
        std::string path = std::string(base ? base : "") + "assets/";
        SDL_free(base);
        return path;
    }();
    return folder + file;
}

SDL_Surface* readyForScreen(SDL_Surface* straight) {
    SDL_Surface* surface = SDL_ConvertSurfaceFormat(straight, SDL_PIXELFORMAT_ARGB8888, 0);
    bool seeThrough = SDL_ISPIXELFORMAT_ALPHA(straight->format->format);
    SDL_FreeSurface(straight);
    if (seeThrough)
        SDL_PremultiplyAlpha(surface->w, surface->h, surface->format->format, surface->pixels, surface->pitch,
                             surface->format->format, surface->pixels, surface->pitch);
    return surface;
}

Picture::Picture(const std::string& file) : file(file), path(assetPath(std::filesystem::path(file).stem().string() + ".png")) {
    size = sizeOfPng(path);
    if (size == Vec2{}) {
        std::fprintf(stderr, "picture missing: %s\n", file.c_str());
        size = plannedSize(std::filesystem::path(file).stem().string());
        path.clear();
    } else if (ahead) {
        ++undecoded;
        decoding = workers().start(std::packaged_task<SDL_Surface*()>([path = path] {
            SDL_Surface* surface = decode(path);
            --undecoded;
            return surface;
        }));
    }
}

Picture::~Picture() {
    if (decoding.valid()) decoded = decoding.get();
    SDL_FreeSurface(decoded);
    if (uploaded) SDL_DestroyTexture(uploaded);
}

const SDL_Surface* Picture::pixels() {
    if (decoding.valid()) decoded = decoding.get();
    if (!decoded && !path.empty()) decoded = decode(path);
    if (!decoded) decoded = card(file, size);
    return decoded;
}

SDL_Texture* Picture::texture(SDL_Renderer& renderer) {
    if (!uploaded) {
        pixels();
        uploaded = SDL_CreateTextureFromSurface(&renderer, decoded);
        SDL_SetTextureScaleMode(uploaded, SDL_ScaleModeLinear);
        SDL_FreeSurface(std::exchange(decoded, nullptr));
    }
    return uploaded;
}

bool Picture::seenAt(Vec2 point) {
    const SDL_Surface* surface = pixels();
    int x = static_cast<int>(std::floor(point.x * PixelsPerUnit));
    int y = surface->h - 1 - static_cast<int>(std::floor(point.y * PixelsPerUnit));
    if (x < 0 || y < 0 || x >= surface->w || y >= surface->h) return false;
    auto row = static_cast<const Uint8*>(surface->pixels) + y * surface->pitch;
    return reinterpret_cast<const Uint32*>(row)[x] != 0;
}

std::shared_ptr<Picture> picture(const std::string& file) {
    auto& found = known[file];
    if (!found) found = std::make_shared<Picture>(file);
    return found;
}

void decodePicturesAhead(bool on) { ahead = on; }

bool allPicturesDecoded() { return undecoded == 0; }

void forgetUnusedPictures() {
    std::erase_if(known, [](auto& entry) { return entry.second.use_count() == 1; });
}
