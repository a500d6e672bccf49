/*
 * Runs a quiz as a chain of routines: UpdateLoadingSS shows the picture, StateStart greets, the
 * next button starts StateQuiz, which puts each question through UpdateQuiz, and StateEnd gives
 * the verdict and may call RecordResult. Clicks reach the waiting routine through chosenAnswer,
 * which UpdateQuiz polls. Leaving goes through OnEndButton and ExitQuiz, which stops the routine
 * in course. While isHeld is set, OnEndButton does nothing.
 */
using Tessary.Master;

namespace Tessary.UI;

/// <summary>An ark asks questions. Who answers all of them rightly is rewarded, once.</summary>
public sealed class UIItemQuizPage : ItemPage<UIItemQuizPage>
{
    enum PageState { Start, Quiz, End }

    const float SelectionAreaHeightMin = 16, SelectionAreaHeightMax = 318, sizeDuration = 0.2f;
    const float IllustrationFade = 0.4f, IllustrationPause = 0.5f, AnswerPause = 0.3f, QuestionPause = 0.1f,
        RewardPause = 1;
    const int EndTitle = 30500304, EndQuestion = 30500305, KeepOn = 30500306, EndIt = 30500307,
        QuestionCount = 30500308;
    static readonly Vector2 QuestionAreaSizeMin = new(642, 180), QuestionAreaSizeMax = new(642, 242);

    [Authored] Label titleText, questionText, questionIndexText;
    [Authored] SceneObject optionRoot;
    [Authored] UIProxyButton[] options = [];
    [Authored] UIProxyButton endBtn, retryBtn, nextBtn;
    [Authored] UIIllustImage illustImage;
    [Authored] Vector3 ssBaseOffset;
    [Authored] float ssBaseScale = 1;
    [Authored] UIRect questionTextAreaRect, selectionTextAreaRect;
    [Authored] UITwoButtonDialog twoBtnDialogTemplate;

    QuizMst quizMaster;
    PageState curState;
    /// <summary>
    /// Both are read once in Setup and describe the state before this visit.
    /// </summary>
    bool isFirstPlay, isCleared;
    /// <summary>While the reward is on its way, and while the page closes.</summary>
    bool isHeld;
    /// <summary>Counted from 1; 0 until one is chosen.</summary>
    int chosenAnswer;
    Routine? course;
    UITwoButtonDialog? leaving;

    static Accessor<QuizMst> Texts => MasterUtil.GetQuizMstAccessor();

    public void Setup(int quizId, Action? finishCallback)
    {
        Open(finishCallback, hasBackButton: false);
        quizMaster = MasterUtil.GetQuizMst(quizId);
        curState = PageState.Start;
        isHeld = false;
        titleText.Text = quizMaster.NAMEValue(Texts) ?? "";
        questionTextAreaRect.Owner.Active = selectionTextAreaRect.Owner.Active = optionRoot.Active = false;
        nextBtn.Owner.Active = retryBtn.Owner.Active = questionIndexText.Owner.Active = false;
        var first = quizMaster.SWITCH_FIRSTValue(Texts);
        isFirstPlay = !DataManager.Instance.IsSwitch(first, true);
        isCleared = DataManager.Instance.IsSwitch(quizMaster.SWITCH_COMPValue(Texts), true);
        // The visit is reported as soon as the page opens, but isFirstPlay keeps its value, so the
        // first greeting also returns after a retry.
        if (isFirstPlay) ServerCall.SendAlone(new UpdateSwitchInfoRequest([first!]));
        course = StartRoutine(UpdateLoadingSS());
    }

    public override bool CanHideByBackButton(PageContext context)
    {
        OnEndButton();
        // The page closes through ExitQuiz after its animation, so the back button itself is
        // always refused.
        return false;
    }

    protected override void OnInit()
    {
        base.OnInit();
        foreach (var (index, option) in options.Index()) option.SetClickCallback(() => OnOption(index));
        endBtn.SetClickCallback(OnEndButton);
        retryBtn.SetClickCallback(StateStart);
        nextBtn.SetClickCallback(OnNextButton);
    }

    protected override void Finish() => illustImage.Clear();

    /// <summary>
    /// Missing text or too high an index gives an empty string, which UpdateQuiz takes as an option
    /// that isn't there.
    /// </summary>
    static string Part(string? text, int index) =>
        (text ?? "").Split(UtilityConst.Atmark).ElementAtOrDefault(index) ?? "";

    static IEnumerator Wait(float seconds)
    {
        for (var time = 0f; time < seconds; time += Time.Delta) yield return null;
    }

    IEnumerator UpdateLoadingSS()
    {
        // Without a view the quiz goes on with no picture, and a loading error ends the wait as
        // well, so neither can hold up the start.
        if (illustImage.ProvideLayerViewPoint() is { Exists: true } view)
        {
            view.Clear();
            illustImage.LoadArkSS(quizMaster.ARK_ID, ssBaseOffset, ssBaseScale, 0);
            while (illustImage.IsBusy && !view.IsError()) yield return null;
            illustImage.ShowFade(true, IllustrationFade);
        }
        yield return Wait(IllustrationPause);
        StateStart();
    }

    void StateStart()
    {
        curState = PageState.Start;
        nextBtn.Owner.Active = true;
        retryBtn.Owner.Active = false;
        questionText.Text = "";
        questionTextAreaRect.Owner.Active = true;
        questionTextAreaRect.SizeDelta = QuestionAreaSizeMin;
        // The greeting appears once the box has grown. Part 0 is for the first play, 1 for a later
        // one without success, 2 for a quiz already cleared.
        questionTextAreaRect.ResizeTo(QuestionAreaSizeMax, sizeDuration).OwnedBy(questionTextAreaRect)
            .OnComplete(() =>
                questionText.Text = Part(quizMaster.START_COMMENTValue(Texts), isFirstPlay ? 0 : isCleared ? 2 : 1));
    }

    IEnumerator StateQuiz()
    {
        // Ends the growth of the box at once, in case the player was quick, so that the greeting
        // can't appear over a question later.
        Tweens.Complete(questionTextAreaRect);
        curState = PageState.Quiz;
        nextBtn.Owner.Active = false;
        selectionTextAreaRect.Owner.Active = true;
        selectionTextAreaRect.SetSize(1, SelectionAreaHeightMin);
        ResizeAnswers(SelectionAreaHeightMax);
        var questionMasters = MasterUtil.GetQuizQuestionMstList(quizMaster.QUIZ_ID);
        // A quiz without questions can't be won.
        var isAllRight = questionMasters.Count > 0;
        foreach (var (index, question) in questionMasters.Index())
        {
            yield return UpdateQuiz(question, Wording.Of(QuestionCount, index + 1, questionMasters.Count));
            // A wrong answer doesn't end the quiz; the result only stays false from then on.
            isAllRight &= chosenAnswer == question.QUESTION_ANSWER_INDEX;
        }
        yield return StateEnd(isAllRight);
    }

    IEnumerator StateEnd(bool isAllRight)
    {
        curState = PageState.End;
        questionIndexText.Owner.Active = false;
        // The quiz isn't paused while the player is asked about leaving, so that dialog may still
        // be open when it ends.
        leaving.IfExists?.ExitModal();
        ResizeAnswers(SelectionAreaHeightMin).OnComplete(() => selectionTextAreaRect.Owner.Active = false);
        // Parts 0 and 1 are for right and wrong before the quiz was cleared, 2 and 3 for the same
        // afterwards. A cleared quiz with a wrong answer gives 2 + 1 = 3.
        questionText.Text = Part(quizMaster.LAST_COMMENTValue(Texts), (isCleared ? 2 : 0) + (isAllRight ? 0 : 1));
        retryBtn.Owner.Active = !isAllRight;
        if (isAllRight && !isCleared) yield return RecordResult();
    }

    Tween ResizeAnswers(float height) =>
        selectionTextAreaRect.ResizeTo(selectionTextAreaRect.SizeDelta with { Y = height }, sizeDuration).OwnedBy(this);

    IEnumerator UpdateQuiz(QuizQuestionMst question, string count)
    {
        questionText.Text = "";
        for (var i = 0; i < options.Length; i++)
        {
            var answer = Part(question.QUESTION_ANSWERValue(), i);
            options[i].Owner.Active = answer.Length > 0;
            options[i].SetText(answer);
        }
        // Only the order on the screen is shuffled. The array and the click indices stay, so an
        // answer still matches QUESTION_ANSWER_INDEX.
        foreach (var option in CommonUtil.ShuffleList([.. options])) option.Transform.SetAsLastSibling();
        yield return Wait(QuestionPause);
        questionText.Text = question.QUESTION_COMMENTValue() ?? "";
        yield return Wait(QuestionPause);
        optionRoot.Active = true;
        questionIndexText.Owner.Active = true;
        questionIndexText.Text = count;
        // Setting 0 opens the question to OnOption, which takes the first click and ignores others
        // until the next reset. The button at index 1 gives 2.
        for (chosenAnswer = 0; chosenAnswer == 0;) yield return null;
        yield return Wait(AnswerPause);
        optionRoot.Active = false;
    }

    IEnumerator RecordResult()
    {
        // Leaving is blocked from the request until the reward has been shown or the call has
        // failed.
        isHeld = true;
        var call = ServerCall.Send(new QuizClearRequest(quizMaster.QUIZ_ID));
        // The call is already under way during this pause, so the wait is the longer of the two
        // and not their sum.
        yield return Wait(RewardPause);
        yield return call;
        if (call.Succeeded)
            ItemTexts.ShowReward(quizMaster.REWARDValue(Texts), ItemTexts.Notice, false, () => isHeld = false);
        else
        {
            isHeld = false;
            // The answers were right but weren't recorded, so the player may go through the quiz
            // again.
            retryBtn.Owner.Active = true;
        }
    }

    void OnNextButton() => course = StartRoutine(StateQuiz());

    void OnOption(int index)
    {
        if (chosenAnswer == 0) chosenAnswer = index + 1;
    }

    void OnEndButton()
    {
        if (isHeld || leaving != null) return;
        // After the verdict nothing is lost by leaving, so no question is asked.
        if (curState == PageState.End)
        {
            ExitQuiz();
            return;
        }
        leaving = UITwoButtonDialog.CreateInstance(twoBtnDialogTemplate);
        leaving.EnterModal(LayerTypes.High, Wording.Of(EndTitle), Wording.Of(EndQuestion), Wording.Of(KeepOn),
            Wording.Of(EndIt), null, ExitQuiz, null);
    }

    void ExitQuiz()
    {
        isHeld = true;
        // Stopped before the box shrinks, so that the routine doesn't go on changing the page
        // while it closes.
        StopRoutine(course);
        Tweens.Kill(questionTextAreaRect);
        nextBtn.Owner.Active = retryBtn.Owner.Active = false;
        questionTextAreaRect.ResizeTo(QuestionAreaSizeMin, sizeDuration).OwnedBy(this).OnComplete(Leave);
    }
}
