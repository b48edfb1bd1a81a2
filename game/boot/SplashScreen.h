#pragma once
#include "game/Game.h"

// The maker's animated logo, once a run.
class UISplashScreen : public Component {
public:
    static Ref<UISplashScreen> Instance;

    bool seen = false;
    Ref<CanvasGroup> _content;
    Ref<SceneObject> _black;
    Ref<CanvasGroup> _blackOver;
    Ref<UIRect> logoLetter;
    Ref<UIRect> logoWord;
    Ref<UIRect> crown;
    Ref<CanvasGroup> glow;

    void OnCreated() override;
    void OnFirstFrame() override;

private:
    void PlayLogo();
    void Leave(float left);
    void Finish();
};

// Hints that take turns while something loads.
class HintManager : public Component {
public:
    static Ref<HintManager> instance;

    Ref<SceneObject> contentHolder;
    Ref<CanvasGroup> contentHolderCanvasGroup;
    Ref<Label> hintText;
    List<std::string> hintList;  // localisation keys
    float showTime = 0;          // seconds
    Routine showHintText;

    static void Show();
    static void Hide();

    void OnCreated() override;

private:
    void Fade(bool shown);
    Routine ShowHints();
    std::string RandomHint();
};

// The pictures behind the loading screens; each comes once before any comes again.
class RandomBackgroundLoader : public Component {
public:
    List<Ref<Sprite>> images;
    List<Ref<Sprite>> imagesBattle;  // the first two are used
    Ref<Image> image1;
    Ref<Image> image2;  // lies over the first and fades in
    float fadeDuration = 1;
    float delayBetweenImages = 3;
    Tween _tween1;
    List<Ref<Sprite>> listData;
    bool isRandomSplash = true;

    void RandomSplashScreen();
    void RandomHome();
    void RandomBattle();
    void GoToRandomBG2(float progress);
    void OnClose();

    static void Put(Ptr<Image> image, Ptr<Sprite> picture);  // as wide as it is

    void OnDisabled() override { OnClose(); }

private:
    Ptr<Sprite> Draw();
    void Show(Ptr<Sprite> first, Ptr<Sprite> second);
};

// The time spent on finding an opponent.
class LoadingMM : public Component {
public:
    Ref<CanvasGroup> canvas;
    Ref<Label> textCounter;
    int secondsIn = 0;

    void OnStartCounter();
    void OnStopCounter();

private:
    void Count();
    Routine counting_;
};
